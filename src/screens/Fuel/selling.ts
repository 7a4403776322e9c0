/*
 * Describes a fuel sale as a deed: how it is sent, how to look afterwards whether it arrived, and
 * what tells one sale from another.
 */
import { ask, readNow } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import type { Deed } from '#/api/useOnce';
import { taka } from '#/i18n/numbers';
import type { QrScanResult, RefuelOrderRequest } from '#/records/fuel';

/** A sale, and to whom. */
interface Sale extends RefuelOrderRequest {
  owner: QrScanResult['VehicleOwnerName'];
}

async function isRecorded({ fuelFillingProof }: Sale) {
  const question = { pageIndex: 0, pageSize: 1, companyId: null, userName: null, paymentType: null, fuelFillingProof };
  const { list } = await readNow(ApiEndpoints.GET_FLEXI_FUEL_SALES_REPORTS, question);
  // The proof is compared again in the answer, so a row of another sale doesn't count; nor does a
  // missing list.
  return !!list?.some((one) => one.fuelFillingProof === fuelFillingProof);
}

/** Records a sale, and finds out whether it was recorded when the answer is lost. */
export const selling: Deed<Sale, true> = {
  by: ApiEndpoints.COMPLETE_REFUELING_ORDER,
  // The owner is there for the name below and is taken off before sending.
  run: ({ owner: _owner, ...sale }) => ask(ApiEndpoints.COMPLETE_REFUELING_ORDER, sale).then(() => true),
  // False becomes null: the look finds true or nothing.
  look: async (sale) => (await isRecorded(sale)) || null,
  purpose: {
    of: ({ price, fuelType, paymentType }) => [price, fuelType, paymentType],
    name: ({ owner, price, fuelType }) =>
      [owner, taka(Number(price)), fuelType.toUpperCase()].filter(Boolean).join(', '),
  },
};
