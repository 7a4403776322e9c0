import { Text } from '#/components/basics/Text';
import { useTexts } from '#/i18n/texts';
import type { GarageInfo } from '#/records/garages';

/** Says why the order won't go to the garage from whose page the customer comes. */
export function UnfitGarage({ garage }: { garage: GarageInfo }) {
  const { t } = useTexts();
  return (
    <Text role="status">
      {t({
        en: `${garage.label} doesn’t do this for your vehicle. Another garage will.`,
        bn: `${garage.label} আপনার গাড়ির জন্য এই সার্ভিসটি দেয় না। অন্য গ্যারেজ কাজটি করবে।`,
      })}
    </Text>
  );
}
