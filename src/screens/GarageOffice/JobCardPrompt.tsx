/*
 * Shows a prompt about one job card, with a button that leads on to the page that loads it. What
 * it shows and passes on comes from the page's parameters; nothing is read from the server here.
 */
import { useEffect } from 'react';
import { PositiveButton } from '#/components/basics/Button';
import { storeImage } from '#/components/basics/images';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { PromptCard } from '#/components/page/PromptCard';
import { useTexts } from '#/i18n/texts';
import { leadOn, useParams } from '#/navigation';
import { toggleJobCardPrompt } from '#/state/jobCards';

/** Tells the user of a job card that waits for him. */
export default function JobCardPrompt() {
  const { t } = useTexts();
  // Three numbers that mustn't be mixed up: JobCardId is the card to load, RequestId the order
  // number shown to the user, and Id goes along as the notification's id and into
  // toggleJobCardPrompt.
  const { Id, RequestId, JobCardId } = useParams('jobCardPrompt').jobCardInfo;
  // However it is left, the same notification doesn't raise it again.
  useEffect(() => () => toggleJobCardPrompt(Id), [Id]);
  return (
    <PromptCard
      title={t({ en: 'Job card review', bn: 'জব কার্ড রিভিউ' })}
      picture={storeImage('images/order_screen/job_card.png')}
      buttons={
        <PositiveButton
          text={t({ en: 'Check now', bn: 'দেখুন' })}
          showNextIcon
          onPress={() => leadOn({ name: 'loadJobCard', params: { id: JobCardId, notificationId: Id } })}
        />
      }
    >
      <Text style={[sharedStyles.mediumText, sharedStyles.centeredText]}>
        {t({
          en: `Job card ready for Order #${RequestId}. Need your action`,
          bn: `অর্ডার #${RequestId} এর জব কার্ড রেডি। আপনার একশন প্রয়োজন`,
        })}
      </Text>
    </PromptCard>
  );
}
