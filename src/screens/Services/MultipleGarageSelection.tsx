import { useState } from 'react';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { GarageMultiSelect } from '#/components/choices/GarageMultiSelect';
import { FormPage } from '#/components/page/FormPage';
import { useTitle } from '#/components/page/useTitle';
import { useTexts } from '#/i18n/texts';
import { goBack, useParams } from '#/navigation';
import type { ChosenGarage } from '#/records/garages';

/** Has garages chosen for whoever opened it. */
export default function MultipleGarageSelection() {
  const { t } = useTexts();
  const { serviceName, setGarageList, handleService } = useParams('MultipleGarageSelection');
  const [garages, setGarages] = useState<ChosenGarage[]>([]);
  useTitle(serviceName);
  return (
    <FormPage
      footer={
        <>
          <NeutralButton text={t('add_service:back')} onPress={goBack} />
          <PositiveButton
            showNextIcon
            text={t('add_service:next')}
            onPress={() => {
              setGarageList(garages);
              handleService();
            }}
          />
        </>
      }
    >
      <GarageMultiSelect chosen={garages} onChange={setGarages} />
    </FormPage>
  );
}
