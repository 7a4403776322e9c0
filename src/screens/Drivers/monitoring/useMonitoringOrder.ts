/*
 * Holds the answers of a monitoring order and derives from them what the pages show and what is
 * sent. Raw answers are corrected against the driver and the settings, the corrected ones give the
 * prices, and submit sends those same values, so the pages and the order agree. The driver's
 * existing order counts only while the deed is ready, because afterwards the new order may show up
 * in the same list. The referral check is tied to both the code and the driver. MonitoringForm
 * creates this object once and passes it to its steps.
 */
import { readNow, useRead } from '#/api/calls';
import { useCustomerSearch, useServedDrivers } from '#/api/customers';
import { ApiEndpoints } from '#/api/endpoints';
import { usePlaceOrder } from '#/api/placeOrder';
import { useService } from '#/api/services';
import { useOrderPlaced } from '#/components/page/useOrderPlaced';
import type { PilotraParams } from '#/navigation/params/drivers';
import { sxPack, sxPlan } from '#/records/monitoring';
import { monitoringPrices, packageTold, type Package } from '#/records/monitoringPrices';
import { bareOrder } from '#/records/newOrders';
import { barePhone } from '#/records/phone';
import { ordersForOthers } from '#/records/roles';
import { serviceIds } from '#/records/services';
import { getStaticConfig } from '#/records/staticConfig';
import { useForm } from '#/state/form';
import { useServed } from '#/state/served';
import { useAuth, useSettings } from '#/state/session';
import { useReferral } from './useReferral';

/**
 * Package holds what the prices depend on; the driver and the code are added to it for the form.
 */
interface Answers extends Package {
  driver: number | null;
  /** Of whoever has invited the user. */
  code: string;
}

/** The monitoring of one driver on its way: what was answered, what follows from that, and its order. */
export function useMonitoringOrder({ id: given = null, isRenewing }: PilotraParams) {
  const user = useAuth(({ userInfo }) => userInfo);
  const isForOthers = ordersForOthers(user);
  // Turns an empty or null value into undefined, the form in which driverNow passes the phone on
  // when nobody else is served.
  const customer = useServed() || undefined;
  const { answers: chosen, answer } = useForm<Answers>({
    driver: given,
    pack: sxPack.standard,
    plan: sxPlan.yearly,
    isFull: true,
    code: '',
  });
  // pack and code are used as chosen, while plan is left out here on purpose: it is corrected
  // below, and chosen.plan may still name a trial that the driver can't have.
  const { driver: driverId, pack, code } = chosen;

  const search = useCustomerSearch();
  const drivers = useServedDrivers();
  const isFound = !isForOthers || !!search.vehicles;
  // Whoever orders for others gets no driver until a customer is found, even if an id is stored;
  // an id that isn't in the list gives undefined too.
  const driver = isFound ? drivers.drivers?.find(({ Id }) => Id === driverId) : undefined;

  // Reads the list at the moment of the call instead of using the rendered one, since latest and
  // find must see what the back end holds before and after sending.
  async function driverNow(CustomerPhone: string | undefined) {
    const { list } = await readNow(ApiEndpoints.GET_DRIVER_LIST, { CustomerPhone });
    return list?.find(({ Id }) => Id === driverId);
  }
  const { placeOrder, ...deed } = usePlaceOrder(serviceIds.steadix, undefined, {
    of: [driverId],
    // The request id that the driver has before the new order, or 0 without a driver or an order;
    // find compares against it.
    latest: async () => (driverId && (await driverNow(customer))?.SteadixRequestId) || 0,
    // Tells whether a sent order has arrived. If latest was 0 and the driver now has 812, order
    // 812 is read and its plan compared with the sent one, as text, because the attribute holds a
    // string. The same id as before, no id or another plan gives null.
    async find(sent, latest) {
      const ordered = await driverNow(sent.customerphone || undefined);
      const RequestId = ordered?.SteadixRequestId;
      if (!RequestId || RequestId === latest) return null;
      const order = await readNow(ApiEndpoints.GET_ORDER_PROCESS_HISTORY, { serviceRequestId: RequestId });
      const plan = order.additionalInformations?.find(
        ({ AttributeName }) => AttributeName === 'SteadixSubscriptionPlan',
      );
      const isSent = plan?.AttributeValue === String(sent.SteadixSubscriptionPlan);
      return isSent ? { RequestId, CustomerFee: order.customerFee } : null;
    },
    refused: { en: 'Something went wrong!', bn: 'অর্ডার ফেইলড, কোন সমস্যা হয়েছে' },
  });

  /** What he has already. An order that nobody is sure of yet may show there, too: it doesn't change its own form. */
  const monitored = deed.state === 'ready' ? driver : undefined;
  /** Nobody tries it twice. */
  const hasTrial = !isRenewing && !monitored?.OrderedSteadix && !monitored?.IsSteadixExpired;
  // The stored answer stays as it is; only the derived plan changes. A trial chosen for one driver
  // turns yearly when the next driver has had monitoring, and is a trial again after switching
  // back.
  const plan = chosen.plan === sxPlan.trial && !hasTrial ? sxPlan.yearly : chosen.plan;
  const unpaid = monitored?.OrderedSteadix && monitored.SteadixPaymentPending ? monitored.SteadixRequestId : null;

  const known = useSettings();
  const app = useRead(ApiEndpoints.GET_APP_INFO, {});
  // The settings of the session fill in until the app info has arrived, so prices can be shown
  // early and may change once it has.
  const settings = app.data ? getStaticConfig(app.data.StaticConfigurations) : known;
  const service = useService(serviceIds.steadix);
  /** Whoever can't be told what the kit costs can have the app alone. */
  const hasKit = !!settings.PilotraFullSolutionPackagePrice;
  // Masks the kit without touching the stored choice: isFull counts only with a kit price and a
  // plan other than the trial. Prices and order both take these answers.
  const answers = { ...chosen, plan, isFull: chosen.isFull && hasKit && plan !== sxPlan.trial };
  const prices = monitoringPrices(answers, service.service, settings);
  const bonusDays = settings.YearlyRefrralBonusDaysForSteadix ?? 0;
  const referral = useReferral(code, driverId);
  const finish = useOrderPlaced();

  // Sends the corrected answers. Cashback and referral go along for the yearly plan only, so a
  // code that was accepted before a switch to monthly is not sent.
  async function submit() {
    if (!user) return;
    const isYearly = plan === sxPlan.yearly;
    const isTrial = plan === sxPlan.trial;
    const HasPilotraFullSolution = answers.isFull;
    // bareOrder has to come first, so that the fields after it replace its defaults.
    const placed = await placeOrder({
      ...bareOrder,
      phone: barePhone(user.Phone),
      service: serviceIds.steadix,
      name: user.Name,
      customerphone: customer ?? null,
      preSetteledCustomerPrice: prices.total,
      IsPrepaidWithZeroValue: isTrial,
      driverId,
      additionalServiceInformation: packageTold(answers),
      CashBackAmount: isYearly ? prices.cashback : 0,
      Referral: isYearly && referral.isAccepted ? { ReferralCode: code.trim(), BonusDays: bonusDays } : null,
      SteadixSubscriptionPlan: plan,
      SteadixSubscriptionType: pack,
      HasPilotraFullSolution,
    });
    // Without a placed order the form stays where it is. A trial passes isPaidNow as false, as
    // there is nothing to pay.
    if (placed) finish({ service: serviceIds.steadix, RequestId: placed.RequestId, isPaidNow: !isTrial });
  }

  return {
    answers,
    answer,
    isForOthers,
    customer,
    search,
    drivers,
    driver,
    hasTrial,
    hasKit,
    /** The order that he has already, and that waits to be paid. */
    unpaid,
    service,
    settings,
    prices,
    /** Whether there is a price: what it comes to stands on the pages themselves. */
    price: {
      is: prices.total !== null ? 'known' : app.isFetching || service.isFetching ? 'asking' : 'failed',
      total: null,
      // The prices are built from both reads, so a retry repeats both.
      retry: () => Promise.all([app.refetch(), service.refetch()]),
    } as const,
    bonusDays,
    referral,
    deed,
    submit,
  };
}

export type MonitoringOrder = ReturnType<typeof useMonitoringOrder>;
