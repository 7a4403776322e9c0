import { ask } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { reopen } from '#/api/useOnce';
import { storage } from '#/device/storage';
import type { FuelSalesRecord, RefuelOrderRequest } from '#/records/fuel';
import { parseStored } from '#/records/json';

interface Attempt {
  sale: RefuelOrderRequest;
  /** The number of the latest sale that was there before. */
  latest?: number;
}

async function latestSales() {
  const question = { pageIndex: 0, pageSize: 20, companyId: null, userName: null, paymentType: null };
  const { list } = await ask(ApiEndpoints.GET_FLEXI_FUEL_SALES_REPORTS, question);
  return list ?? [];
}

/** Whether the station's report speaks of this sale: colleagues sell at the same time. */
export const isSaleOf = (
  { orderId, price, fuelType, paymentType }: RefuelOrderRequest,
  { ServiceRequestId, CustomerPrice, FuelType, PaymentType }: FuelSalesRecord,
) =>
  orderId
    ? ServiceRequestId === orderId
    : CustomerPrice === Number(price) && FuelType === fuelType && PaymentType === paymentType;

/** The device keeps a sale until its end is known: nobody is charged twice because the app was killed. */
const openSale = (vehicle: number | string) => `openSale ${vehicle}`;

export const saleOf = (vehicle: number | string) => ['refuelling', vehicle];
export const forgetSale = (vehicle: number | string) => storage.remove(openSale(vehicle));

export async function restoreSale(vehicle: number | string) {
  const open = parseStored<Attempt>(await storage.get(openSale(vehicle)));
  if (open) reopen(saleOf(vehicle), open);
}

/** Records a sale, and finds out whether it was recorded when the answer is lost. */
export const selling = {
  async run(attempt: Attempt) {
    attempt.latest = Math.max(0, ...(await latestSales()).map(({ Id }) => Id));
    await storage.set(openSale(attempt.sale.vehicleId), JSON.stringify(attempt));
    await ask(ApiEndpoints.COMPLETE_REFUELING_ORDER, attempt.sale);
    return true;
  },
  async look({ sale, latest = Infinity }: Attempt) {
    return (await latestSales()).some((one) => one.Id > latest && isSaleOf(sale, one)) || null;
  },
};
