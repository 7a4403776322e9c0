import { useState } from 'react';
import { usePrices } from '#/api/prices';
import { storeImage } from '#/components/basics/images';
import { LoadingImage } from '#/components/media/LoadingImage';
import { EmiBadge } from '#/components/page/EmiBadge';
import { ServiceWizard } from '#/components/wizard/ServiceWizard';
import type { FormStep } from '#/components/wizard/StepForm';
import { useTexts, type TextKey } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { hasEmi } from '#/records/prices';
import { vehicleTypes, type ChosenVehicle } from '#/records/vehicles';
import { useForm } from '#/state/form';
import { FlushingFields } from './FlushingFields';
import { nameless, oilTitles, PartFields } from './PartFields';
import { StepHeading } from './StepHeading';
import { noPart, useFlushing, usePart, type Part, type PartChoice } from './usePart';

interface Answers {
  vehicle: ChosenVehicle | null;
  oil: PartChoice;
  /** In litres. */
  flushing: number | null;
  plugs: PartChoice;
  airFilter: PartChoice;
  oilFilter: PartChoice;
}

const AMOUNTS = [2, 3, 4, 5, 6, 8, 12];
const FLUSHING = [1, 2, 3, 4, 0];

/** The engine gets new oil, plugs and filters, of the customer's choice. */
export default function EngineService() {
  const { t } = useTexts();
  const params = useParams('EngineService');
  const form = useForm<Answers>({
    vehicle: params.vehicle ?? null,
    oil: { brand: 1, model: 3, amount: 4 },
    flushing: null,
    plugs: noPart,
    airFilter: { brand: 24, model: 93, amount: null },
    oilFilter: { brand: 24, model: 94, amount: null },
  });
  const { answers, answer } = form;
  const { vehicle, flushing } = answers;
  const isKind = vehicle && 'isNew' in vehicle;
  const fit = vehicle && {
    vehicleType: isKind ? vehicle.VehicleType : null,
    vehicleId: isKind ? null : vehicle.Id,
  };
  const oil = usePart('oil', answers.oil, fit);
  const flushingOil = useFlushing(flushing);
  const plugs = usePart('plugs', answers.plugs, fit);
  const airFilter = usePart('airFilter', answers.airFilter, fit);
  const oilFilter = usePart('oilFilter', answers.oilFilter, fit);

  // What nobody has seen yet isn't in the price.
  const [seen, see] = useState<Partial<Record<keyof Answers, true>>>({});
  const price = usePrices({
    oil: seen.oil ? oil.price() : 'free',
    flushing: flushingOil.price,
    // What is still being chosen holds its own step, not the price of the others.
    plugs: plugs.isWhole ? plugs.price() : 'free',
    airFilter: seen.airFilter && airFilter.isWhole ? airFilter.price() : 'free',
    oilFilter: seen.oilFilter && oilFilter.isWhole ? oilFilter.price() : 'free',
  });
  const parts = price.total;

  const brand = t('service:brand');
  const step = (name: 'oil' | 'plugs' | 'airFilter' | 'oilFilter', title: TextKey, part: Part, picture?: string) => {
    const titles = name === 'oil' ? oilTitles : undefined;
    const { choice, isCounted, isLeftOut } = part;
    return {
      hold: part.isNameless && t(nameless),
      required: isLeftOut
        ? {}
        : {
            [brand]: choice.brand,
            [t(titles?.model ?? 'service:model')]: choice.model,
            ...(isCounted && { [t(titles?.amount ?? 'service:number')]: choice.amount }),
          },
      body: (
        <>
          <StepHeading title={t(title)} onShown={() => see({ ...seen, [name]: true })} />
          <PartFields
            part={part}
            onChange={(choice) => answer({ [name]: choice })}
            amounts={AMOUNTS}
            usual={isCounted ? 4 : null}
            titles={titles}
          />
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
    } satisfies FormStep;
  };

  return (
    <ServiceWizard
      params={params}
      form={form}
      hides={[vehicleTypes.bike]}
      price={seen.oil && price}
      badge={!!parts && hasEmi(parts) && <EmiBadge price={parts} />}
      intro={{
        desc: {
          en: ['Oil, Filter, Spark plug', 'Chose as you wish'],
          bn: ['অয়েল, ফিল্টার, স্পার্ক প্লাগ', 'বেছে নিন পছন্দমতো'],
        },
        imgURI: require('../../../../assets/images/services/engineservicing.png'),
      }}
      steps={{
        oil: step('oil', 'service:oil_change_op', oil),
        plugs: !!params.vehicle && step('plugs', 'service:spark_change_op', plugs, 'SparkPlug'),
        airFilter: step('airFilter', 'service:air_change_op', airFilter, 'AirFilter'),
        oilFilter: step('oilFilter', 'service:oil_filter_change_op', oilFilter, 'OilFilter'),
      }}
      order={{
        // The work is in the price of the parts.
        base: 0,
        extras: parts,
        additionalServiceInformation: texts({
          ...oil.answers,
          'Engine Flushing Oil': flushing !== null,
          'Engine Flushing Oil_Amount': flushing,
          'Engine Flushing Oil_Unit Type': flushingOil.unit,
          ...(!plugs.isLeftOut && plugs.answers),
          ...airFilter.answers,
          ...oilFilter.answers,
        }),
      }}
    />
  );
}

/** The garage reads "0" where nothing was chosen. */
const texts = (answers: Record<string, string | number | boolean | null | undefined>) =>
  Object.fromEntries(Object.entries(answers).map(([name, value]) => [name, value || '0']));
