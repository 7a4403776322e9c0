/*
 * Gathers the choices for an LPG conversion (kit, cylinder shape, size and place), prices them and
 * passes them to the quotation wizard as steps. The shape decides which sizes are offered, and the
 * service's cashback options decide whether the place can be chosen at all. Price question, steps
 * and order all use the resulting place, not the raw answer in the form.
 */
import { priceFrom, usePrices } from '#/api/prices';
import { useService } from '#/api/services';
import { storeImage } from '#/components/basics/images';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { cashbackOptions } from '#/records/cashback';
import { vehicleTypes, type ChosenVehicle } from '#/records/vehicles';
import { useForm } from '#/state/form';
import { choiceStep } from './choiceStep';
import { QuotationWizard } from './QuotationWizard';

interface Answers {
  vehicle: ChosenVehicle | null;
  kit: 'Sequential' | 'Conventional';
  cylinder: keyof typeof cylinders;
  /** In litres. */
  size: number | null;
  place: 'Home' | 'Workshop';
}

/**
 * The answer's type comes from these keys, but the cylinder step lists its options by hand, so a
 * new shape has to be added there as well.
 */
const cylinders = {
  Regular: { label: 'Regular ( Capsule )', image: 'gas_tank_regular', sizes: [40, 60, 70, 90, 100, 105, 120, 140] },
  Donut: { label: 'Donut ( Spiral )', image: 'gas_tank_ring', sizes: [40, 60] },
};

/** How high a cylinder is drawn: the larger it is, the higher. */
const heightOf = (size: number | null) =>
  200 + (!size ? 0 : size > 100 ? 100 + 2000 / size + (size - 100) : 100 - 2000 / size);

/** A vehicle is made to run on gas. */
export default function LpgConversion() {
  const { t } = useTexts();
  const params = useParams('LPGConversionService');
  const { service } = useService(params.id);
  const form = useForm<Answers>({
    vehicle: params.vehicle ?? null,
    kit: 'Sequential',
    cylinder: 'Regular',
    size: null,
    place: 'Home',
  });
  const { answer } = form;
  const { kit, cylinder, size } = form.answers;
  // Whoever waits for a lower price brings the vehicle to a garage.
  const mayWait = !!service && cashbackOptions(service).length > 0;
  // Overrides the answer without changing it in the form. Reading form.answers.place elsewhere
  // could price a home visit for an order that goes to a workshop. Until the service has loaded,
  // the form's answer counts.
  const place = mayWait ? 'Workshop' : form.answers.place;
  const { label, image, sizes } = cylinders[cylinder];

  // Only the size can hold the price back, as the other choices start with a value. The vehicle
  // plays no part in this question.
  const price = usePrices({
    conversion:
      !!size &&
      priceFrom('conversion', {
        KitType: kit,
        CylinderType: cylinder,
        CapacityInLiter: size,
        ServiceLocation: place,
      }),
  });

  return (
    <QuotationWizard
      params={params}
      form={form}
      hides={[vehicleTypes.bike]}
      longestTitle={20}
      price={price}
      goal={{ en: 'For LPG conversion', bn: 'এল পি জি কনভার্শন এর জন্য' }}
      imgURI={storeImage('images/services/gas_at_garage.png')}
      steps={{
        kit: choiceStep({
          title: t('service:kit'),
          data: (['Sequential', 'Conventional'] as const).map((value) => ({ value, label: value })),
          selected: kit,
          onChange: (kit) => answer({ kit }),
          image: 'gas_kit',
        }),
        cylinder: choiceStep({
          title: t('service:cylinder'),
          data: (['Regular', 'Donut'] as const).map((value) => ({ value, label: cylinders[value].label })),
          selected: cylinder,
          // A size survives a change of shape if the new shape has it too: going from Regular to
          // Donut, 60 stays but 90 becomes null, which also withdraws the price until a new size
          // is picked.
          onChange: (cylinder) =>
            answer({ cylinder, size: size && cylinders[cylinder].sizes.includes(size) ? size : null }),
          image,
        }),
        size: choiceStep({
          title: t('service:capacity'),
          data: sizes.map((value) => ({ value, label: `${value} Liter` })),
          selected: size,
          // The picture's height follows the size: 200 before a choice, 250 for 40 litres, 280 for
          // 100 and about 324 for 105, as the formula's other branch takes over above 100.
          onChange: (size) => answer({ size }),
          image,
          height: heightOf(size),
        }),
        place:
          !mayWait &&
          choiceStep({
            title: t('service:s_location'),
            data: [
              { value: 'Home', label: 'Home Service' },
              { value: 'Workshop', label: 'Garage' },
            ],
            selected: place,
            onChange: (place) => answer({ place }),
            image: place === 'Home' ? 'gas_at_home' : 'gas_at_garage',
            height: 300,
          }),
      }}
      order={{
        serviceLocation: place,
        additionalServiceInformation: {
          'LPG Conversion_Service Location': place === 'Home' ? 'Home Service' : 'Garage',
          'LPG Conversion_Cylinder Type': label,
          'LPG Conversion_Kit Type': kit,
          'LPG Conversion_Capacity': `${size} Liter`,
        },
      }}
    />
  );
}
