import { useRoute } from '@react-navigation/native';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import type { RouteName } from '#/navigation/params';
import { isStaff } from '#/records/roles';
import { useUserIs } from '#/state/session';

/** A customer was found, but no vehicle of his that fits: staff register one on the way, and come back with it. */
export function RegisterVehicle({ customerPhone }: { customerPhone: string }) {
  const { t } = useTexts();
  const mayRegister = useUserIs(isStaff);
  const returnTo = useRoute().name as RouteName;
  return (
    <Notice
      slim
      icon="car-off"
      text={t('search:v_not_found')}
      action={mayRegister ? t({ en: 'Register a vehicle', bn: 'গাড়ি এন্ট্রি করুন' }) : undefined}
      onPress={() => navigate('Update_VehicleInfo', { wizard: true, fromHome: true, returnTo, customerPhone })}
    />
  );
}
