import { Facts } from '#/components/lists/Facts';
import { useTexts } from '#/i18n/texts';
import { codeName, type PartsRequisition } from '#/records/bidding';

/** What a buyer has said of a part that he wants. */
export function RequisitionFacts({ part }: { part: PartsRequisition }) {
  const { t } = useTexts();
  return (
    <Facts
      facts={{
        [t({ en: 'Parts Type', bn: 'পার্টস টাইপ' })]: part.PartsTypeName || '-',
        [t({ en: 'Vehicle Type', bn: 'গাড়ির টাইপ' })]: part.VehicleType
          ? t(codeName('vehicle', part.VehicleType))
          : part.VehicleTypeName || '-',
        [t({ en: 'Manufacturer', bn: 'প্রস্তুতকারক' })]: part.ManufacturerName || '-',
        [t({ en: 'Model', bn: 'মডেল' })]: part.PartsModel?.trim() || '-',
        [t({ en: 'Vehicle Model', bn: 'গাড়ির মডেল' })]: part.CarModel || '-',
        [t({ en: 'Grade', bn: 'গ্রেড' })]: t(codeName('grade', part.Grade)),
        [t({ en: 'Condition', bn: 'কন্ডিশন' })]: t(codeName('condition', part.Condition)),
        [t({ en: 'Country', bn: 'দেশ' })]: t(codeName('country', part.Country)),
        [t({ en: 'Count', bn: 'কাউন্ট' })]: part.NumberOfParts ?? '-',
        [t({ en: 'Note', bn: 'নোট' })]: part.Note || '-',
      }}
    />
  );
}
