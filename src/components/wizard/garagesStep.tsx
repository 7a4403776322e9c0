import { GarageMultiSelect } from '#/components/choices/GarageMultiSelect';
import type { ChosenGarage, GarageInfo } from '#/records/garages';
import { useForm } from '#/state/form';
import type { FormStep } from './StepForm';

/** The step on which garages are chosen; whoever comes from the page of one begins with that. */
export function useGaragesStep(from: GarageInfo | undefined) {
  const { answers, answer } = useForm<{ garages: ChosenGarage[] }>({ garages: from ? [from] : [] });
  const { garages } = answers;
  const [only, ...others] = garages;
  return {
    step: {
      body: (goOn) => <GarageMultiSelect chosen={garages} onChange={(garages) => answer({ garages })} onSkip={goOn} />,
    } satisfies FormStep,
    order: {
      providerList: garages.map(({ value }) => value),
      // Several name their prices first; a single one has the order.
      garageInfo: only && 'rankValue' in only && !others.length ? (only as GarageInfo) : undefined,
    },
  };
}
