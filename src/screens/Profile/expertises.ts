import type { OptionItem } from '#/components/choices/OptionList';
import { useTexts } from '#/i18n/texts';
import type { Expertise } from '#/records/accounts';

/** What a technician can be good at, to choose from. */
export function useExpertises(): OptionItem<Expertise>[] {
  const { t } = useTexts();
  return [
    { value: 'Car', label: t('edit_profile:car') },
    { value: 'Bike', label: t('edit_profile:bike') },
    { value: 'CarBike', label: t('edit_profile:carbike') },
    { value: 'Volcanize', label: t('edit_profile:truckbus') },
  ];
}
