import { isSupplier, worksForGarage } from '#/records/roles';
import { allow, Refusal, type Answers, type Caller } from '../../answers';
import { isWorking, type Somebody } from '../../belongs';
import { partsTypes, supplierShops } from '../../sample/bidding';
import type { World } from '../../world';
import type { PartsList } from '../../worlds/bidding';
import { ownGarage } from '../garages';

/** What suppliers deal in. */
export const suppliers = {
  GET_MANY_SUPPLIER_WISE_VEHICLE_TYPE: ({ SupplierId }, caller) => ({
    list: caller.world.supplierVehicles[ownNumber(SupplierId, caller)] ?? [],
  }),
  GET_MANY_SUPPLIER_WISE_PARTS_TYPE: ({ SupplierId }, caller) => ({
    list: caller.world.supplierParts[ownNumber(SupplierId, caller)] ?? [],
  }),

  SAVE_SUPPLIER_WISE_VEHICLE_TYPE({ SupplierId, VehicleTypeId, IsDeleted }, caller) {
    const rows = (caller.world.supplierVehicles[ownNumber(SupplierId, caller)] ??= []);
    const row = rows.find((one) => one.VehicleTypeId === VehicleTypeId);
    if (row) row.IsDeleted = IsDeleted;
    else rows.push({ VehicleTypeId, IsDeleted });
    return {};
  },

  SAVE_SUPPLIER_WISE_PARTS_TYPE({ SupplierId, PartsTypeId, IsDeleted }, caller) {
    const rows = (caller.world.supplierParts[ownNumber(SupplierId, caller)] ??= []);
    const row = rows.find((one) => one.PartsTypeId === PartsTypeId);
    if (row) row.IsDeleted = IsDeleted;
    else rows.push({ PartsTypeId, IsDeleted });
    return {};
  },
} satisfies Answers;

/** Whom somebody bids for: the supplier or the garage that he works for. */
export const codeOf = (somebody: Somebody) => {
  const { user } = somebody;
  if (!isWorking(somebody)) return '';
  return (isSupplier(user) && user.PartsSupplierCode) || (worksForGarage(user) && user.garageCode) || '';
};

export function bidderOf(caller: Caller) {
  const code = codeOf(caller);
  if (!code) throw new Refusal('Only suppliers and garages can bid');
  return code;
}

/** By what name buyers know a bidder. */
export function shopOf(caller: Caller) {
  const code = codeOf(caller);
  const founder = Object.values(caller.world.users).find(
    (user) => user.IsPartsSupplierOwner && user.PartsSupplierCode === code,
  );
  return supplierShops[code] ?? ownGarage(caller)?.Name ?? founder?.Name ?? code;
}

const numberIn = (code: string) => code.replace('S-', '');

function ownNumber(asked: string, caller: Caller) {
  allow(asked === numberIn(codeOf(caller)));
  return asked;
}

/** What a supplier has named. Who names only kinds of vehicles deals in all their parts, and the other way round. */
const namedBy = (code: string, { supplierVehicles, supplierParts }: World) => ({
  vehicles: (supplierVehicles[numberIn(code)] ?? []).filter(isKept).map(({ VehicleTypeId }) => VehicleTypeId),
  kinds: (supplierParts[numberIn(code)] ?? []).filter(isKept).map(({ PartsTypeId }) => PartsTypeId),
});

/** Before he has named anything he deals in nothing, but hears of everything. */
export function dealsIn({ part, category, type }: PartsList['parts'][number], code: string, world: World) {
  const { vehicles, kinds } = namedBy(code, world);
  // A part that names only its category may be any of it.
  const wanted = partsTypes.filter(({ Id, PartsTypeCategory }) =>
    type ? Id === type : PartsTypeCategory === category,
  );
  return (
    !isOpenToAll(code, world) &&
    (!vehicles.length || vehicles.some((vehicle) => vehicle === part.VehicleType)) &&
    (!kinds.length || wanted.some(({ Id }) => kinds.includes(Id)))
  );
}

const isKept = ({ IsDeleted }: { IsDeleted: boolean }) => !IsDeleted;

export const isOpenToAll = (code: string, world: World) =>
  Object.values(namedBy(code, world)).every((named) => !named.length);
