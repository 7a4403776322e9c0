/*
 * Shows a notice with a button that opens vehicle registration for the customer being served. The
 * text depends on whether he has no vehicles at all or only ones that don't fit.
 */
import { useRoute } from '@react-navigation/native';
import { useServedVehicles } from '#/api/customers';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import type { RouteName } from '#/navigation/params';

/** A customer was found, but no vehicle of his that fits: whoever serves him registers one on the way. */
export function RegisterVehicle({ customerPhone }: { customerPhone: string }) {
  const { t } = useTexts();
  const { vehicles } = useServedVehicles();
  // The screen that shows this notice is handed on as the one to return to, whichever form it
  // stands in.
  const returnTo = useRoute().name as RouteName;
  // One vehicle or more means that none of them fits; an empty list, or none read yet, gives the
  // text for nothing found.
  return (
    <Notice
      slim
      icon="car-off"
      text={t(vehicles?.length ? noneFits : 'search:v_not_found')}
      action={t({ en: 'Register a vehicle', bn: 'গাড়ি এন্ট্রি করুন' })}
      onPress={() => navigate('Update_VehicleInfo', { wizard: true, fromHome: true, returnTo, customerPhone })}
    />
  );
}

const noneFits = {
  en: 'This service isn’t for the vehicles that this customer has',
  bn: 'এই কাস্টমারের গাড়ির জন্য এই সার্ভিসটি প্রযোজ্য নয়',
};
