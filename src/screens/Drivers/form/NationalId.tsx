/*
 * Shows the national ID card as a Paper, with the birthday that its check needs besides. The check
 * first looks for an earlier result, then for balance, and only then calls checkCard, which has
 * the back end keep the answer. After that the pair of number and picture is remembered here,
 * which lets the marks be read, and the form is asked to keep it.
 */
import { useState } from 'react';
import { readNow, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useSending } from '#/api/useSend';
import { DateField } from '#/components/fields/DateField';
import { unsavedText } from '#/components/media/unsaved';
import { parseDate, plainDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { navigate, usePage } from '#/navigation';
import { nationalPhone } from '#/records/phone';
import { isCustomer } from '#/records/roles';
import { useUserIs } from '#/state/session';
import { showToast } from '#/state/toast';
import type { DriverAnswers } from './answers';
import { checkCard, earlierCheck } from './identity';
import { Paper } from './Paper';
import type { PaperProps } from './useDriverForm';

/** The driver's national ID card. The check costs credit. */
export function NationalId({ phone, answers, answer, stored, upload, isWhole, keep }: PaperProps) {
  const { t } = useTexts();
  const forCustomer = useUserIs(isCustomer);
  const { nID, nidUrl } = answers;
  // Held only here and not among the answers: it has to be chosen again whenever the card is
  // mounted anew.
  const [birthday, setBirthday] = useState<string | null>(null);
  /** What was checked here. The back end may not tell with which picture a number was. */
  const [checked, setChecked] = useState<Pick<DriverAnswers, 'nID' | 'nidUrl'>>(stored);
  // Matched by number alone, unlike the licence, because a right number stays right with another
  // picture. Both entries can match, each with its own picture.
  const same = [stored, checked].filter((one) => one.nID === nID);
  const isAsked = !!nID && !!same.length;
  const marks = useRead(ApiEndpoints.GET_NID_INFORMATION, { NIdNumber: nID }, { when: isAsked });
  const { NIdNumberVerified = false, NIdImageVerified = false, Photo } = (isAsked && marks.data) || {};
  // A picture that the back end names settles it. Otherwise the present one must be among those
  // stored or checked with this number, so a replaced picture loses its mark while the number
  // keeps its own.
  const isSamePicture = Photo ? Photo === nidUrl : same.some((one) => one.nidUrl === nidUrl);

  const page = usePage();
  const check = useSending(['paper', nID], async () => {
    // It is paid for once, also when its answer was lost.
    const earlier = await earlierCheck({ nID, nidUrl });
    // An earlier result costs nothing, so the balance isn't even read then.
    const { HasAvailableBalance } = earlier ? {} : await readNow(ApiEndpoints.CHECK_AVAILABLE_BALANCE, {});
    if (!earlier && !HasAvailableBalance) {
      // The form may not be there any more when he comes back.
      await keep();
      // Whoever has left this page in the meantime isn't pulled away to the recharge.
      return void (page.isInFront() && navigate('Recharge'));
    }
    // Null is sent for a driver's own card; an owner's check names the driver by his phone.
    const CustomerPhone = forCustomer ? nationalPhone(phone) : null;
    // The birthday can't be null here, since isReady holds the check back until one is chosen.
    const day = plainDay(parseDate(birthday)!);
    const { isKnown, isHim } = earlier ?? (await checkCard({ CustomerPhone, nID, nidUrl, birthday: day }));
    // Set whatever the result, also for an unknown card: the marks, not this entry, tell whether
    // it is verified. An error in checkCard skips it.
    setChecked({ nID, nidUrl });
    // What can't be kept yet is saved with the form.
    await keep().catch(() => {});
    if (isHim) showToast(t('nid:verify_success'), 'success');
    else showToast(isKnown ? t(otherFace) : t('nid:verify_failure'));
  });

  return (
    <Paper
      picture={{
        label: t('add_service:driver_nid_upload_label'),
        value: nidUrl,
        upload,
        isVerified: marks.isLoading ? undefined : NIdImageVerified && isSamePicture,
      }}
      number={{
        label: t('add_service:driver_nid_label'),
        value: nID,
        maxLength: 13,
        keyboardType: 'number-pad',
        onChangeText: (text) => answer({ nID: text }),
        isVerified: marks.isLoading ? undefined : NIdNumberVerified,
      }}
      check={{
        text: t('driver:verify_charge'),
        isReady: isWhole && nID.length > 9 && !!nidUrl && !!birthday && !unsavedText([upload]),
        isLoading: check.isSending,
        onPress: () => check.send(),
      }}
    >
      <DateField
        label={t({ en: 'Date of birth', bn: 'জন্ম তারিখ' })}
        placeholder={t({ en: 'Select DOB', bn: 'সিলেক্ট করুন' })}
        value={birthday}
        onChange={setBirthday}
      />
    </Paper>
  );
}

/**
 * For a card that is known while its face didn't match, so that the user changes the picture and
 * not the number.
 */
const otherFace = {
  en: 'The NID number is right, but the picture could not be verified',
  bn: 'NID নাম্বার সঠিক, তবে ছবিটি ভেরিফাই করা যায়নি',
};
