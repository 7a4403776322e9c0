import { useGaragePrice, type Job } from '#/api/garages';
import { GarageMultiSelect } from '#/components/choices/GarageMultiSelect';
import { UnfitGarage } from '#/components/choices/UnfitGarage';
import type { ChosenGarage, GarageInfo } from '#/records/garages';
import { useForm } from '#/state/form';
import type { FormStep } from './StepForm';

/**
 * The step on which garages are chosen for a job; whoever comes from the page of one begins with that, as long as it
 * does the job.
 */
export function useGaragesStep(from: GarageInfo | undefined, job: Job) {
  const { answers, answer } = useForm<{ garages: ChosenGarage[] }>({ garages: from ? [from] : [] });
  const { isMissing } = useGaragePrice(from, job);
  const garages = answers.garages.filter(({ value }) => !isMissing || value !== from?.value);
  const [only, ...others] = garages;
  return {
    step: {
      body: (goOn) => (
        <>
          {isMissing && from && <UnfitGarage garage={from} />}
          <GarageMultiSelect job={job} chosen={garages} onChange={(garages) => answer({ garages })} onSkip={goOn} />
        </>
      ),
    } satisfies FormStep,
    order: {
      providerList: garages.map(({ value }) => value),
      // Several name their prices first; a single one has the order.
      garageInfo: only && 'rankValue' in only && !others.length ? (only as GarageInfo) : undefined,
    },
  };
}
