import { useRoute } from '@react-navigation/native';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import type { RouteName } from '#/navigation/params';

/** A customer was found, but no vehicle of his that fits: whoever serves him registers one on the way. */
export function RegisterVehicle({ customerPhone }: { customerPhone: string }) {
  const { t } = useTexts();
  const returnTo = useRoute().name as RouteName;
  return (
    <Notice
      slim
      icon="car-off"
      text={t('search:v_not_found')}
      action={t({ en: 'Register a vehicle', bn: 'গাড়ি এন্ট্রি করুন' })}
      onPress={() => navigate('Update_VehicleInfo', { wizard: true, fromHome: true, returnTo, customerPhone })}
    />
  );
}
