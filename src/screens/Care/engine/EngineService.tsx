/*
 * Takes an order for engine oil, plugs and filters, one wizard step per part, with flushing inside
 * the oil step. The form keeps a choice per part; usePart turns each into lists, required answers,
 * a price and the words for the order. A change in a step goes back into the form, and everything
 * is derived anew from there.
 */
import { usePrices } from '#/api/prices';
import { storeImage } from '#/components/basics/images';
import { LoadingImage } from '#/components/media/LoadingImage';
import { EmiBadge } from '#/components/page/EmiBadge';
import { ServiceWizard } from '#/components/wizard/ServiceWizard';
import type { FormStep } from '#/components/wizard/StepForm';
import { useTexts, type TextKey } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { wornParts } from '#/records/parts';
import { hasEmi } from '#/records/prices';
import { vehicleTypes, type ChosenVehicle } from '#/records/vehicles';
import { useForm } from '#/state/form';
import { FlushingFields } from './FlushingFields';
import { PartFields } from './PartFields';
import { StepHeading } from './StepHeading';
import { useFlushing, usePart, type Part, type PartChoice } from './usePart';

interface Answers {
  vehicle: ChosenVehicle | null;
  oil: PartChoice | null;
  /** In litres; null without it. */
  flushing: number | null;
  plugs: PartChoice | null;
  airFilter: PartChoice | null;
  oilFilter: PartChoice | null;
}

const AMOUNTS = [2, 3, 4, 5, 6, 8, 12];
/**
 * The 0 is the "None" row; FlushingFields stores it as null, so it never reaches the order as a
 * number.
 */
const FLUSHING = [1, 2, 3, 4, 0];

/** The engine gets new oil, plugs and filters, of the customer's choice. */
export default function EngineService() {
  const { t } = useTexts();
  const params = useParams('EngineService');
  // Oil and both filters start with a choice, the plugs with none. The filters have no amount
  // because they aren't counted, so null doesn't make them incomplete.
  const form = useForm<Answers>({
    vehicle: params.vehicle ?? null,
    oil: { brand: 1, model: 3, amount: 4 },
    flushing: null,
    plugs: null,
    airFilter: { brand: 24, model: 93, amount: null },
    oilFilter: { brand: 24, model: 94, amount: null },
  });
  const { answers, answer } = form;
  const { vehicle, flushing } = answers;
  // ChosenVehicle comes in two shapes, told apart by whether the isNew key exists, not by its
  // value.
  const isKind = vehicle && 'isNew' in vehicle;
  // The shape with isNew is matched by its type, the other by its id, and the field not used is
  // null. Without a vehicle fit is null, and usePart doesn't ask for fitting models.
  const fit = vehicle && {
    vehicleType: isKind ? vehicle.VehicleType : null,
    vehicleId: isKind ? null : vehicle.Id,
  };
  const counted = { fit, amounts: AMOUNTS, usual: 4 };
  const oil = usePart('oil', answers.oil, counted);
  const flushingOil = useFlushing(flushing);
  const plugs = usePart('plugs', answers.plugs, counted);
  const airFilter = usePart('airFilter', answers.airFilter, { fit });
  const oilFilter = usePart('oilFilter', answers.oilFilter, { fit });
  // A part adds nothing before its fields have been seen. After that an unfinished oil choice
  // gives false, while the other parts stay 'free' until they are complete.
  const price = usePrices({
    oil: oil.price(),
    flushing: flushingOil.price,
    plugs: plugs.price(),
    airFilter: airFilter.price(),
    oilFilter: oilFilter.price(),
  });
  const parts = price.total;

  // The name is also the key in the form's answers, so the choice is saved under the part it was
  // made for.
  const step = (name: 'oil' | 'plugs' | 'airFilter' | 'oilFilter', title: TextKey, part: Part, picture?: string) =>
    ({
      hold: part.hold,
      required: part.required,
      body: (
        <>
          <StepHeading title={t(title)} />
          <PartFields part={part} onChange={(choice) => answer({ [name]: choice })} isOptional={name !== 'oil'} />
          {name === 'oil' && (
            <FlushingFields
              value={flushing}
              onChange={(flushing) => answer({ flushing })}
              amounts={FLUSHING}
              usual={2}
              unit={part.unit}
            />
          )}
          {picture && <LoadingImage source={{ uri: storeImage(`images/Parts/${picture}.png`) }} height={200} />}
        </>
      ),
    }) satisfies FormStep;

  // No price is passed before the oil fields were seen. The plugs step depends on a vehicle in the
  // params, not on one chosen later. In the order, 3 litres of flushing become true plus the
  // amount 3; null entries are dropped.
  return (
    <ServiceWizard
      params={params}
      form={form}
      hides={[vehicleTypes.bike]}
      price={oil.isSeen ? price : undefined}
      badge={!!parts && hasEmi(parts) && <EmiBadge price={parts} />}
      intro={{
        desc: {
          en: ['Oil, Filter, Spark plug', 'Chose as you wish'],
          bn: ['অয়েল, ফিল্টার, স্পার্ক প্লাগ', 'বেছে নিন পছন্দমতো'],
        },
        imgURI: require('../../../../assets/images/services/engineservicing.png'),
        once: true,
      }}
      steps={{
        oil: step('oil', 'service:oil_change_op', oil),
        plugs: !!params.vehicle && step('plugs', 'service:spark_change_op', plugs, 'SparkPlug'),
        airFilter: step('airFilter', 'service:air_change_op', airFilter, 'AirFilter'),
        oilFilter: step('oilFilter', 'service:oil_filter_change_op', oilFilter, 'OilFilter'),
      }}
      order={{
        additionalServiceInformation: said({
          ...oil.answers,
          [wornParts.flushing.name]: flushing && true,
          ...flushingOil.answers,
          ...plugs.answers,
          ...airFilter.answers,
          ...oilFilter.answers,
        }),
      }}
    />
  );
}

/** What is left as it is isn't spoken of. */
const said = <Answer,>(answers: Record<string, Answer | null>) =>
  Object.fromEntries(Object.entries(answers).filter((entry): entry is [string, Answer] => entry[1] !== null));
