/*
 * Shows the licence as a Paper and works out whether its number and picture are verified. Marks
 * are read from the back end only for a pair of number and picture that was stored or checked
 * here. The check itself happens on the prompt, which calls decide with the user's verdict; decide
 * saves it, remembers the pair and has the form keep it.
 */
import { useState } from 'react';
import { ask, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { unsavedText } from '#/components/media/unsaved';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { isPhone, nationalPhone } from '#/records/phone';
import { Paper } from './Paper';
import type { PaperProps } from './useDriverForm';

/** The driver's licence. Its office answers by SMS whether it is right. */
export function DrivingLicense({ phone, answers, answer, stored, upload, keep }: PaperProps) {
  const { t } = useTexts();
  const { license, licenseUrl } = answers;
  /** What was checked here. The back end may not tell with which picture a number was. */
  const [checked, setChecked] = useState(stored);
  // Number and picture must both agree. With stored A1 and picture p, changing the number to A2
  // finds nothing, and going back to A1 finds the stored pair again.
  const same = [checked, stored].find((one) => one.license === license && one.licenseUrl === licenseUrl);
  const isAsked = !!license && !!same;
  // The marks are asked for with the phone that belongs to the matching pair, not with the one
  // that is in the form now.
  const question = { LicenseNumber: license, CustomerPhone: same?.phone ?? '' };
  const marks = useRead(ApiEndpoints.GET_DRIVING_LICENSE, question, { when: isAsked });
  const { IsLicenseNumberVerified, IsLicenseImageVerified, LicenseImage } = (isAsked && marks.data) || {};
  // Undefined means not known yet, which Paper shows as loading. A picture that the back end
  // doesn't name is accepted, since the pair was already matched above.
  const isVerified = marks.isLoading
    ? undefined
    : !!IsLicenseNumberVerified && !!IsLicenseImageVerified && (!LicenseImage || LicenseImage === licenseUrl);

  async function decide(isValid: boolean) {
    const CustomerPhone = nationalPhone(phone);
    await ask(ApiEndpoints.SAVE_DRIVING_LICENSE, {
      LicenseNumber: license,
      CustomerPhone,
      IsLicenseNumberVerified: isValid,
      IsLicenseImageVerified: isValid,
      LicenseImage: licenseUrl,
    });
    // Remembered only after the verdict was saved, so that the marks read next can include it.
    setChecked({ ...answers, phone: CustomerPhone });
    // What can't be kept yet is saved with the form.
    await keep().catch(() => {});
  }

  return (
    <Paper
      picture={{ label: t('add_service:driver_license_upload_label'), value: licenseUrl, upload, isVerified }}
      number={{
        label: t('add_service:driver_license_label'),
        value: license,
        onChangeText: (text) => answer({ license: text }),
        isVerified,
      }}
      check={{
        text: t('driver:verify'),
        isReady: isPhone(phone) && !!license && !!licenseUrl && !unsavedText([upload]),
        onPress: () =>
          navigate('DrivingLicenseVerifyPrompt', {
            imageUrl: licenseUrl,
            license,
            saveDrivingLicense: () => decide(true),
            // A negative verdict is saved as well, with both marks false, and is not merely a way
            // to cancel.
            removeLicenseInfo: () => decide(false),
          }),
      }}
    />
  );
}
