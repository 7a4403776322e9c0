/*
 * Turns a wanted part into labelled facts, translating its codes into words and putting a dash
 * where a plain field is empty.
 */
import { Facts } from '#/components/lists/Facts';
import { useTexts } from '#/i18n/texts';
import { codeName, type PartsRequisition } from '#/records/bidding';

/** What a buyer has said of a part that he wants. */
export function RequisitionFacts({ part }: { part: PartsRequisition }) {
  const { t } = useTexts();
  // The translated labels are the keys, so two that read alike in a language would leave one fact.
  // A count of 0 is shown, as ?? replaces only null and undefined; a model of mere spaces becomes
  // a dash.
  return (
    <Facts
      facts={{
        [t('garage:partsType')]: part.PartsTypeName || '-',
        [t('vehicle:type')]: part.VehicleType ? t(codeName('vehicle', part.VehicleType)) : part.VehicleTypeName || '-',
        [t({ en: 'Manufacturer', bn: 'প্রস্তুতকারক' })]: part.ManufacturerName || '-',
        [t('garage:model')]: part.PartsModel?.trim() || '-',
        [t('garage:vehicle_model')]: part.CarModel || '-',
        [t('garage:grade')]: t(codeName('grade', part.Grade)),
        [t('garage:condition')]: t(codeName('condition', part.Condition)),
        [t('garage:country')]: t(codeName('country', part.Country)),
        [t('garage:count')]: part.NumberOfParts ?? '-',
        [t('ui:note')]: part.Note || '-',
      }}
    />
  );
}
