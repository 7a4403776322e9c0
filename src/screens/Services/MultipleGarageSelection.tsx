/*
 * Collects a list of garages in a one-step form and hands it to the screen's opener through two
 * callbacks in the route params.
 */
import { useState } from 'react';
import { GarageMultiSelect } from '#/components/choices/GarageMultiSelect';
import { shortTitle } from '#/components/page/useTitle';
import { StepForm } from '#/components/wizard/StepForm';
import { useParams } from '#/navigation';
import type { ChosenGarage } from '#/records/garages';

/** Has garages chosen for whoever opened it. */
export default function MultipleGarageSelection() {
  const { serviceName, setGarageList, handleService } = useParams('MultipleGarageSelection');
  const [garages, setGarages] = useState<ChosenGarage[]>([]);
  return (
    <StepForm
      title={shortTitle(serviceName)}
      head={false}
      onClose={null}
      steps={{ garages: { body: <GarageMultiSelect chosen={garages} onChange={setGarages} /> } }}
      onSubmit={() => {
        // The list is handed over first, because handleService gets no arguments and can learn of
        // the choice only this way.
        setGarageList(garages);
        handleService();
      }}
    />
  );
}
