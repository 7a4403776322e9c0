/*
 * Orders a polish, with an interior cleaning as the single extra. One switch in the form decides
 * both whether the interior is priced and whether the order mentions it.
 */
import { useVehicleNow } from '#/api/customers';
import { usePrices } from '#/api/prices';
import { storeImage } from '#/components/basics/images';
import { OptionToggleCard } from '#/components/choices/OptionToggleCard';
import { ServiceWizard } from '#/components/wizard/ServiceWizard';
import { useTexts } from '#/i18n/texts';
import { leave, useParams } from '#/navigation';
import { serviceIds } from '#/records/services';
import { vehicleTypes, type ChosenVehicle } from '#/records/vehicles';
import { useForm } from '#/state/form';
import { AddOnsStep, cleaningPrice } from './addOns';

interface Answers {
  vehicle: ChosenVehicle | null;
  withInterior: boolean;
}

export default function Polish() {
  const { t } = useTexts();
  // Offers don't count here.
  const { id, vehicle: given = null, garageInfo } = useParams('PolishService');
  const form = useForm<Answers>({ vehicle: given, withInterior: false });
  const { withInterior } = form.answers;
  const vehicle = useVehicleNow(form.answers.vehicle);
  // An extra that isn't wanted is 'free', so it adds nothing to the total. With no vehicle yet, a
  // wanted price is null instead: not known, which is different from costing nothing.
  const price = usePrices({
    polish: cleaningPrice(serviceIds.polish, vehicle),
    interior: withInterior ? cleaningPrice(serviceIds.interiorCleaning, vehicle) : 'free',
  });

  // Only the three params read above are passed on to the wizard. The order is free only when the
  // total is exactly 0; a looser test such as !price.total would also take a total that isn't
  // known yet for a free order. The key for the interior cleaning is fixed English text, so it
  // doesn't change with the language.
  return (
    <ServiceWizard
      params={{ id, vehicle: given, garageInfo }}
      form={form}
      onClose={leave}
      hides={[vehicleTypes.bike]}
      price={price}
      intro={{
        desc: {
          en: ['Get a polish in automated machine', 'Shine your car like new!'],
          bn: ['অটোমেটেড মেশিনে ঝকঝকে পলিশ,', 'গাড়িকে করবে নতুনের মতো!'],
        },
        imgURI: storeImage('images/wizard/polish.png'),
        next: t('vezizIdid:start'),
      }}
      steps={{
        addOns: {
          body: (
            <AddOnsStep>
              <OptionToggleCard
                label={t('garageProfile:interior_cleaning')}
                checked={withInterior}
                onChange={(withInterior) => form.answer({ withInterior })}
              />
            </AddOnsStep>
          ),
        },
      }}
      order={{
        isFreeOrder: price.total === 0,
        additionalServiceInformation: withInterior ? { 'Polish_Interior Cleaning': true } : {},
      }}
    />
  );
}
