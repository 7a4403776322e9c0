import type { ComponentProps } from 'react';
import { useAddressAt } from '#/api/geocoding';
import { AreaPicker } from '#/components/choices/AreaPicker';
import { useTexts } from '#/i18n/texts';
import type { FormStep } from './StepForm';

type AreaProps = ComponentProps<typeof AreaPicker>;

/** The page of a form on which an area is chosen on the map. */
export function useAreaStep(area: AreaProps['area'], onChange: AreaProps['onChange']): FormStep {
  const { t } = useTexts();
  const search = useAddressAt();
  return {
    title: t('search:area'),
    fills: true,
    body: <AreaPicker area={area} onChange={onChange} search={search} />,
  };
}
