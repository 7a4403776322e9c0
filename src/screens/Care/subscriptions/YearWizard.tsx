import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { Loader } from '#/components/basics/Loader';
import { SelectField } from '#/components/choices/SelectField';
import { EmiBadge } from '#/components/page/EmiBadge';
import { Notice } from '#/components/page/Notice';
import { StepForm, type FormStep } from '#/components/wizard/StepForm';
import { useTexts } from '#/i18n/texts';
import { leave, navigate } from '#/navigation';
import type { ServiceCalendarParams } from '#/navigation/params/care';
import { hasEmi } from '#/records/prices';
import { FlushingFields } from '../engine/FlushingFields';
import { nameless, oilTitles, PartFields } from '../engine/PartFields';
import { StepHeading } from '../engine/StepHeading';
import type { PartChoice } from '../engine/usePart';
import { PaymentFields } from './PaymentFields';
import { OIL_CHANGES, PLUG_CHANGES, type YearPlan } from './plans';
import { SwitchedPart } from './SwitchedPart';
import { useSaveYear } from './useSaveYear';
import { useYear } from './useYear';
import { useTimes, YearlyServices } from './YearlyServices';

interface Props {
  plan: YearPlan;
  /** As which the subscription is saved. */
  serviceId: number;
  params: ServiceCalendarParams;
}

/** A year of care for one vehicle: what is done how often, where, and how it is paid. */
export function YearWizard({ plan, serviceId, params }: Props) {
  const { t } = useTexts();
  const { vehicleId = null, vehicleType = null } = params;
  const timesText = useTimes();
  const units = useRead(ApiEndpoints.GET_SINGLE_UNIT_SERVICE_CALENDAR_PRICE, { vehicleType });
  const year = useYear(plan, serviceId, params);
  const { answers, answer, change, parts, show, price, sum, isPaidNow, online, offers } = year;
  const { oil, airFilter, oilFilter, plugs } = parts;
  const { oilChanges, flushing, plugChanges, times, delivery } = answers;
  const due = (price.total ?? 0) - (offers.off ?? 0);
  const { save, open } = useSaveYear(vehicleId);

  const filter = (name: 'airFilter' | 'oilFilter', part: typeof airFilter) => ({
    label: t(name === 'airFilter' ? 'service:air_filter' : 'service:oil_filter', { times: oilChanges }),
    description: t(name === 'airFilter' ? 'service:air_change_op' : 'service:oil_filter_change_op'),
    part,
    isOn: !!answers[name],
    onChange: (choice: PartChoice | null) => change({ [name]: choice }),
    required: plan.needsFilters,
  });
  const filters = [filter('airFilter', airFilter), filter('oilFilter', oilFilter)];
  const plugLabel = t('service:spark_plug');
  const oilChange = t('service:oil_change_op');

  const steps: Record<string, FormStep> = {
    oil: {
      hold: oil.isNameless && t(nameless),
      required: {
        [t('service:brand')]: oil.choice.brand,
        [t(plan.oilTitle)]: oil.choice.model,
        [t('service:amount')]: oil.choice.amount,
      },
      body: (
        <>
          <StepHeading title={oilChange} amount={sum('oil', 'flushing')} onShown={show('oil')} />
          <SelectField
            title={oilChange}
            data={OIL_CHANGES.map((value) => ({ value, label: timesText(value) }))}
            selected={oilChanges}
            onChange={(oilChanges) => change({ oilChanges })}
            required
          />
          <PartFields
            part={oil}
            onChange={(oil) => change({ oil })}
            amounts={plan.amounts.oil}
            titles={{ ...oilTitles, model: plan.oilTitle }}
            required
          />
          <FlushingFields
            value={flushing}
            onChange={(flushing) => change({ flushing })}
            amounts={plan.amounts.flushing}
            usual={plan.usual.flushing}
            unit={oil.unit}
          />
        </>
      ),
    },
    filters: {
      hold: [airFilter, oilFilter, plugs].some(({ isNameless }) => isNameless) && t(nameless),
      required: {
        ...Object.fromEntries(
          filters
            .filter(({ isOn, required }) => isOn || required)
            .map(({ label, part, isOn }) => [label, isOn && part.isWhole]),
        ),
        ...(answers.plugs && { [plugLabel]: plugs.isWhole && plugChanges !== null }),
      },
      body: (
        <>
          <StepHeading
            title={t('service:filter_change_op')}
            amount={sum('airFilter', 'oilFilter', 'plugs')}
            onShown={show('filters')}
          />
          {filters.map((one) => (
            <SwitchedPart key={one.label} {...one} />
          ))}
          <SwitchedPart
            label={plugLabel}
            part={plugs}
            isOn={!!answers.plugs}
            onChange={(choice) =>
              change({
                plugs: choice,
                // They start with the oil's number, where it is one of theirs.
                ...(!choice && { plugChanges: null }),
                ...(!answers.plugs && { plugChanges: PLUG_CHANGES.includes(oilChanges) ? oilChanges : null }),
              })
            }
            amounts={plan.amounts.plugs}
            usual={plan.usual.plugs}
          >
            <SelectField
              title={t('service:spark_change_op')}
              data={PLUG_CHANGES.map((value) => ({ value, label: timesText(value) }))}
              selected={plugChanges}
              onChange={(plugChanges) => change({ plugChanges })}
            />
          </SwitchedPart>
        </>
      ),
    },
    ...Object.fromEntries(
      Object.entries(plan.steps).map(([step, { title, services }]) => [
        step,
        {
          body: (
            <>
              <StepHeading
                title={t(title)}
                amount={sum(...services.map(({ id }) => String(id)))}
                onShown={show(step)}
              />
              <YearlyServices
                services={services}
                prices={units.data?.LstCalendarPrices ?? []}
                isDelivered={delivery === 'home'}
                times={times}
                onChange={(times) => change({ times })}
              />
            </>
          ),
        },
      ]),
    ),
    payment: {
      required: { [t('service:delivery_op')]: delivery },
      body: <PaymentFields plan={plan} answers={answers} answer={answer} offers={offers} />,
    },
  };

  if (!vehicleId) {
    const choose = t('vehicle:select_vehicle');
    return <Notice icon="car" text={choose} action={choose} onPress={() => navigate('Vehicles')} />;
  }
  if (year.isLoading) return <Loader />;
  return (
    <StepForm
      title={params.serviceName || t('s_calendar:title')}
      steps={steps}
      needsAccount
      price={{ ...price, total: isPaidNow ? online || price.total || null : null, before: price.total }}
      badge={isPaidNow && hasEmi(due) && <EmiBadge price={due} />}
      submitText={t('add_service:submit')}
      onSubmit={() => save(year.request())}
      open={open}
      onClose={leave}
    />
  );
}
