/*
 * Orders an interior cleaning, with a body wash or a polish on top if wanted. The ids ticked in
 * the add-ons step are the shared state: they widen the price question and are turned into the
 * extra information of the order.
 */
import { useVehicleNow } from '#/api/customers';
import { usePrices } from '#/api/prices';
import { storeImage } from '#/components/basics/images';
import { OptionList } from '#/components/choices/OptionList';
import { ServiceWizard } from '#/components/wizard/ServiceWizard';
import { useTexts } from '#/i18n/texts';
import { leave, useParams } from '#/navigation';
import { BODY_WASH } from '#/records/care';
import { serviceIds } from '#/records/services';
import { vehicleTypes, type ChosenVehicle } from '#/records/vehicles';
import { useForm } from '#/state/form';
import { AddOnsStep, cleaningPrice } from './addOns';

/** The name in English is also the garage's. */
const addOns = [
  { value: BODY_WASH, label: { en: 'Body Wash', bn: 'বডি ওয়াশ' } },
  { value: serviceIds.polish, label: { en: 'Body Polish', bn: 'বডি পলিশ' } },
];

interface Answers {
  vehicle: ChosenVehicle | null;
  /**
   * Ids out of the add-on list above. Empty means the interior cleaning alone, which is never
   * listed here itself.
   */
  added: number[];
}

export default function InteriorCleaning() {
  const { t } = useTexts();
  const params = useParams('InteriorCleaningService');
  const form = useForm<Answers>({ vehicle: params.vehicle ?? null, added: [] });
  const { added } = form.answers;
  const vehicle = useVehicleNow(form.answers.vehicle);

  // One entry per service id, so with only the polish ticked there are two: interior cleaning and
  // polish. The number of entries varies, but it stays a single hook call, as React requires.
  // Without a vehicle each entry is null.
  const price = usePrices(
    Object.fromEntries([serviceIds.interiorCleaning, ...added].map((id) => [id, cleaningPrice(id, vehicle)])),
  );

  // The order names add-ons by their English label whatever language is shown, so ticking the
  // polish gives { 'Interior Cleaning_Body Polish': true }. What isn't ticked is left out, not
  // sent as false.
  return (
    <ServiceWizard
      params={params}
      form={form}
      onClose={leave}
      hides={[vehicleTypes.bike]}
      price={price}
      intro={{
        desc: {
          en: ['Deep cleaning inside car', 'Feel like new!'],
          bn: ['গাড়ির ভেতরে ডিপ ক্লিনিং', 'ফ্রেশ করবে নতুনের মতো'],
        },
        imgURI: storeImage('images/wizard/interiorcleaning.png'),
        next: t('vezizIdid:start'),
      }}
      steps={{
        addOns: {
          body: (
            <AddOnsStep>
              <OptionList
                label={t('service:cleaning_options')}
                multiple
                data={addOns.map(({ value, label }) => ({ value, label: t(label) }))}
                selected={added}
                onChange={(added) => form.answer({ added })}
              />
            </AddOnsStep>
          ),
        },
      }}
      order={{
        additionalServiceInformation: Object.fromEntries(
          addOns
            .filter(({ value }) => added.includes(value))
            .map(({ label }) => [`Interior Cleaning_${label.en}`, true]),
        ),
      }}
    />
  );
}
