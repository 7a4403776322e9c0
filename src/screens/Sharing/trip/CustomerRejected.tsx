/*
 * Shows the provider that a customer has cancelled, with the name, phone and picture from the
 * page's params. On arrival, and again when SearchGroupId changes, it hands the whole request to
 * hearCancelled. The button in the footer leaves the page.
 */
import { useEffect, useEffectEvent } from 'react';
import { hearCancelled } from '#/api/matchNews';
import { PositiveButton } from '#/components/basics/Button';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Footer } from '#/components/page/Footer';
import { Screen } from '#/components/page/Screen';
import { Scroller } from '#/components/page/Scroller';
import { useTexts } from '#/i18n/texts';
import { leave, useParams } from '#/navigation';
import { somebody } from '../match/people';
import { Person } from '../match/Person';

/** The customer needs nobody any more. What was open of his request closes. */
export default function CustomerRejected() {
  const { t } = useTexts();
  const request = useParams('CustomerRejected');
  const { CustomerName, CustomerPhone, ProfileImageUrl, SearchGroupId } = request;
  const hear = useEffectEvent(() => void hearCancelled(request));
  // Keyed by the group and not by the request object, so a new params object for the same group
  // doesn't report the cancellation a second time. If the page is reused for another group, that
  // one is reported too. The effect event reads the request of the latest render, which is why it
  // needn't be a dependency.
  useEffect(() => hear(), [SearchGroupId]);
  return (
    <Screen>
      <Scroller contentContainerStyle={{ padding: CONTENT_SPACING, gap: 2 * CONTENT_SPACING }}>
        <Heading style={[sharedStyles.textHeading, sharedStyles.centeredText]}>
          {t({ en: 'Your request has been cancelled', bn: 'আপনার রিকোয়েস্টটি বাতিল করা হয়েছে' })}
        </Heading>
        <Person
          picture={ProfileImageUrl ? { uri: ProfileImageUrl } : somebody}
          name={CustomerName}
          phone={CustomerPhone}
        />
      </Scroller>
      <Footer>
        <PositiveButton text={t('alert:ok')} showNextIcon onPress={leave} />
      </Footer>
    </Screen>
  );
}
