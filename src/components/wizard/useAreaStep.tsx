import { useAddressAt } from '#/api/geocoding';
import { AreaPicker, type Area } from '#/components/choices/AreaPicker';
import { useTexts } from '#/i18n/texts';
import type { FormStep } from './StepForm';

/** The page of a form on which an area is chosen on the map. */
export function useAreaStep(area: Area | null, onChange: (area: Area) => void): FormStep {
  const { t } = useTexts();
  const search = useAddressAt();
  return {
    title: t('search:area'),
    fills: true,
    body: <AreaPicker area={area} onChange={onChange} search={search} />,
  };
}
