/*
 * Walks the user through a year of services for one vehicle and saves it as a subscription.
 * `useYear` holds the answers and works out parts, prices and offers; the steps here only draw
 * them and pass changes back. The plan supplies what differs between vehicles: the choices, the
 * middle steps and whether filters are a must. On submit the request is built from the current
 * answers and handed to `useSaveYear`, whose `deed` goes back to the form.
 */
import { useSavedAddresses } from '#/api/addresses';
import { useRead } from '#/api/calls';
import { usePaysOrders } from '#/api/customers';
import { ApiEndpoints } from '#/api/endpoints';
import { useAddressTitle } from '#/components/choices/AddressSummary';
import { SelectField } from '#/components/choices/SelectField';
import { EmiBadge } from '#/components/page/EmiBadge';
import { Notice } from '#/components/page/Notice';
import { StepForm, type FormStep } from '#/components/wizard/StepForm';
import { BengaliDigits } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import type { ServiceCalendarParams } from '#/navigation/params/care';
import { hasEmi } from '#/records/prices';
import { FlushingFields } from '../engine/FlushingFields';
import { PartFields } from '../engine/PartFields';
import { StepHeading } from '../engine/StepHeading';
import { PaymentFields } from './PaymentFields';
import { OIL_CHANGES, PLUG_CHANGES, type YearPlan } from './plans';
import { labelled, requiredOf, SwitchedPart } from './SwitchedPart';
import { useSaveYear } from './useSaveYear';
import { useYear } from './useYear';
import { timesText, YearlyServices } from './YearlyServices';

interface Props {
  plan: YearPlan;
  /** As which the subscription is saved. */
  serviceId: number;
  params: ServiceCalendarParams;
}

/** A year of care for one vehicle: what is done how often, where, and how it is paid. */
export function YearWizard({ plan, serviceId, params }: Props) {
  const { t, isBn } = useTexts();
  // Either may be missing from the route. A missing vehicle is dealt with only after all hooks
  // have run, because their order must not change between renders.
  const { vehicleId = null, vehicleType = null } = params;
  const units = useRead(ApiEndpoints.GET_SINGLE_UNIT_SERVICE_CALENDAR_PRICE, { vehicleType });
  const year = useYear(plan, serviceId, params);
  const { answers, answer, change, parts, show, price, sum, isPaidNow, online, offers } = year;
  const { oil, airFilter, oilFilter, plugs } = parts;
  const { oilChanges, flushing, plugChanges, times, delivery } = answers;
  // Stays 0 while no total is known.
  const whole = price.total ?? 0;
  // What is left after the offer: 10000 with 1500 off gives 8500. The payment step's badge uses
  // this, while the badge of the whole form uses the full price.
  const due = whole - (offers.off ?? 0);
  const { save, deed } = useSaveYear(vehicleId);

  // The filters are changed along with the oil, so their labels carry the oil's number: 4 oil
  // changes give "4" in both, in Bengali digits for Bangla.
  const yearly = { times: isBn ? BengaliDigits(oilChanges) : oilChanges };
  const oilChange = t('service:oil_change_op');
  const plugChange = t('service:spark_change_op');
  // Kept in one place because each label is used both on the card and as the key of the required
  // answers; the two must agree. The plugs have no `required`, so `requiredOf` doesn't demand that
  // they be switched on.
  const switched = {
    airFilter: {
      label: t('service:air_filter', yearly),
      description: t('service:air_change_op'),
      part: airFilter,
      required: plan.needsFilters,
    },
    oilFilter: {
      label: t('service:oil_filter', yearly),
      description: t('service:oil_filter_change_op'),
      part: oilFilter,
      required: plan.needsFilters,
    },
    plugs: { label: t('service:spark_plug'), part: plugs },
  };

  // What is done at home goes to the customer's own address. Whoever orders for another doesn't see his.
  const isOwn = usePaysOrders();
  const addresses = useSavedAddresses();
  const titleOf = useAddressTitle();
  // Waits for the addresses to be read, so the step isn't held for a missing address that just
  // hasn't arrived.
  const isForHome = isOwn && delivery === 'home' && !!addresses.data;
  const home = addresses.defaultAddress;
  const noAddress = t({ en: 'Save your address first', bn: 'আগে আপনার ঠিকানা সেভ করুন' });

  // String keys keep the order in which they are written, which puts the plan's own steps between
  // the filters and the payment; a plan's step named by a whole number would jump to the front.
  // Switching the plugs on with 4 oil changes starts them at 4, but with 3, which isn't among
  // theirs, at null, so a number must be chosen. Choosing 0 there sets `plugs` to null, which
  // switches the part off again.
  const steps: Record<string, FormStep> = {
    oil: {
      hold: oil.hold,
      required: oil.required,
      body: (
        <>
          <StepHeading title={oilChange} amount={sum('oil', 'flushing')} />
          <SelectField
            title={oilChange}
            data={OIL_CHANGES.map((value) => ({ value, label: t(timesText(value)) }))}
            selected={oilChanges}
            onChange={(oilChanges) => change({ oilChanges })}
            required
          />
          <PartFields part={oil} onChange={(oil) => change({ oil })} />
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
      hold: airFilter.hold || oilFilter.hold || plugs.hold,
      required: {
        ...requiredOf(switched.airFilter),
        ...requiredOf(switched.oilFilter),
        ...requiredOf(switched.plugs),
        ...(plugs.choice && labelled(switched.plugs.label, { [plugChange]: plugChanges })),
      },
      body: (
        <>
          <StepHeading title={t('service:filter_change_op')} amount={sum('airFilter', 'oilFilter', 'plugs')} />
          <SwitchedPart {...switched.airFilter} onChange={(airFilter) => change({ airFilter })} />
          <SwitchedPart {...switched.oilFilter} onChange={(oilFilter) => change({ oilFilter })} />
          <SwitchedPart
            {...switched.plugs}
            onChange={(choice) =>
              change({
                plugs: choice,
                // They start with the oil's number, where it is one of theirs.
                ...(!plugs.choice && { plugChanges: PLUG_CHANGES.includes(oilChanges) ? oilChanges : null }),
              })
            }
          >
            <SelectField
              title={plugChange}
              data={PLUG_CHANGES.map((value) => ({
                value,
                label: plan.plugsInEnglish ? timesText(value).en : t(timesText(value)),
              }))}
              selected={plugChanges}
              onChange={(plugChanges) => change(plugChanges ? { plugChanges } : { plugs: null })}
              required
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
      hold: isForHome && !home && noAddress,
      // What comes off for paying at once is told here.
      badge: isPaidNow && hasEmi(due) && <EmiBadge price={due} />,
      body: (
        <PaymentFields plan={plan} answers={answers} answer={answer} onDelivery={show('delivery')} offers={offers}>
          {isForHome && (
            <Notice
              slim
              icon={home ? 'map-marker' : 'home-alert-outline'}
              text={home ? `${titleOf(home)}: ${home.FullAddress ?? ''}` : noAddress}
              action={home ? t({ en: 'Change', bn: 'পরিবর্তন করুন' }) : t('ui:addNew')}
              onPress={() => navigate('addressEdit')}
            />
          )}
        </PaymentFields>
      ),
    },
  };

  // Nothing can be priced or saved for no vehicle, so the user is sent to choose one.
  if (!vehicleId) {
    const choose = t('vehicle:select_vehicle');
    return <Notice icon="car" text={choose} action={choose} onPress={() => navigate('Vehicles')} />;
  }
  // A total appears only when paying at once: the online price if there is one, else the full
  // price, else null. For paying later the total is null and only `before` carries the full price.
  // The request is built inside `onSubmit`, so it holds the answers of that moment.
  return (
    <StepForm
      title={params.serviceName || t('s_calendar:title')}
      steps={steps}
      needsAccount
      price={{ ...price, total: isPaidNow ? online || price.total || null : null, before: price.total }}
      badge={hasEmi(whole) && <EmiBadge price={whole} />}
      submitText={t('add_service:submit')}
      onSubmit={() => save(year.request())}
      deed={deed}
    />
  );
}
