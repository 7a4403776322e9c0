import { ask, readNow } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import type { Deed } from '#/api/useOnce';
import { taka } from '#/i18n/numbers';
import type { FuelSalesRecord, QrScanResult, RefuelOrderRequest } from '#/records/fuel';

/** A sale, and to whom. */
export interface Sale extends RefuelOrderRequest {
  owner: QrScanResult['VehicleOwnerName'];
}

async function latestSales() {
  const question = { pageIndex: 0, pageSize: 20, companyId: null, userName: null, paymentType: null };
  const { list } = await readNow(ApiEndpoints.GET_FLEXI_FUEL_SALES_REPORTS, question);
  return list ?? [];
}

/** Whether the station's report speaks of this sale: colleagues sell at the same time. */
export const isSaleOf = (
  { orderId, price, fuelType, paymentType, owner }: Sale,
  { ServiceRequestId, CustomerPrice, FuelType, PaymentType, UserName }: FuelSalesRecord,
) =>
  orderId
    ? ServiceRequestId === orderId
    : CustomerPrice === Number(price) &&
      FuelType === fuelType &&
      PaymentType === paymentType &&
      (!owner || !UserName || UserName === owner);

/** Records a sale, and finds out whether it was recorded when the answer is lost. */
export const selling: Deed<Sale, true, number> = {
  by: ApiEndpoints.COMPLETE_REFUELING_ORDER,
  before: async () => Math.max(0, ...(await latestSales()).map(({ Id }) => Id)),
  run: ({ owner: _owner, ...sale }) => ask(ApiEndpoints.COMPLETE_REFUELING_ORDER, sale).then(() => true),
  look: async (sale, latest) => (await latestSales()).some((one) => one.Id > latest && isSaleOf(sale, one)) || null,
  purpose: {
    of: ({ price, fuelType, paymentType }) => [price, fuelType, paymentType],
    name: ({ owner, price, fuelType }) =>
      [owner, taka(Number(price)), fuelType.toUpperCase()].filter(Boolean).join(', '),
  },
};
