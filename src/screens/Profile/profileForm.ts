import type {
  Expertise,
  FuelStationRecord,
  GarageDetailsRecord,
  ProfileUpdatePayload,
  ProfileUpdateReply,
  Role,
  UserInfoRecord,
} from '#/records/accounts';
import { effectiveRole } from '#/records/roles';

/** What a user may change about himself. */
export interface ProfileForm {
  role: Role;
  name: string;
  alternatePhone: string;
  email: string;
  stationCode: string;
  garageCode: string;
  /** These three are unknown until the garage could be read. */
  workshop?: string;
  workshopAddress?: string;
  expertise?: Expertise | '';
  supplierCode: string | null;
  isSupplierOwner: boolean;
}

/** What the codes in the form led to. */
interface Found {
  station?: FuelStationRecord | null;
  garage?: GarageDetailsRecord | null;
}

/** The second number as people here write it. */
const shownPhone = ({ AlternatePhone }: UserInfoRecord) => AlternatePhone?.replace(/^\+880/, '0') ?? '';

/** The same to be sent: as it was stored, if nobody touched it. */
export const sentPhone = ({ alternatePhone }: ProfileForm, user: UserInfoRecord) =>
  alternatePhone === shownPhone(user) ? (user.AlternatePhone ?? '') : alternatePhone;

/** The form as it is before any change. The garage in the user's record counts as long as its code is the one entered. */
export function storedForm(
  user: UserInfoRecord,
  garage?: GarageDetailsRecord | null,
  garageCode = user.garageCode ?? '',
): ProfileForm {
  const own = garageCode === (user.garageCode ?? '') ? user : null;
  const unknown = own?.garageCode ? undefined : '';
  return {
    role: effectiveRole(user),
    name: user.Name ?? '',
    alternatePhone: shownPhone(user),
    email: user.Email ?? '',
    stationCode: user.FillingStationCode ?? '',
    garageCode: user.garageCode ?? '',
    workshop: garage?.WorkshopName ?? garage?.Name ?? own?.Workshop ?? unknown,
    workshopAddress: garage?.WorkshopAddress ?? garage?.Address ?? own?.WorkshopAddress ?? unknown,
    expertise: garage?.Expertise ?? own?.Skill ?? unknown,
    supplierCode: user.PartsSupplierCode,
    isSupplierOwner: user.IsPartsSupplierOwner,
  };
}

/** A code that was there before holds even when it can't be looked up just now. */
export const isGarageKnown = (form: ProfileForm, user: UserInfoRecord, found: Found) =>
  !!form.garageCode && (!!found.garage || form.garageCode === user.garageCode);
export const isStationKnown = (form: ProfileForm, user: UserInfoRecord, found: Found) =>
  !!form.stationCode && (!!found.station || form.stationCode === user.FillingStationCode);

/** Whether the form holds what its role needs. */
export function isComplete(form: ProfileForm, user: UserInfoRecord, found: Found) {
  if (form.role === 'sp') return isGarageKnown(form, user, found);
  if (form.role === 'fa') return isStationKnown(form, user, found);
  return true;
}

/** A garage is described in its own profile, too: here it gets only what was changed here. */
export const payloadOf = (
  form: ProfileForm,
  changes: Partial<ProfileForm>,
  user: UserInfoRecord,
  found: Found,
): ProfileUpdatePayload => ({
  name: form.name.trim(),
  email: form.email.trim().toLowerCase(),
  role: form.role === 'go' ? 'sp' : form.role,
  isGarageOwner: form.role === 'go',
  fuelstationId: String(user.FuelStationId ?? ''),
  FillingStationCode: form.stationCode,
  garageCode: isGarageKnown(form, user, found) ? form.garageCode : null,
  workshop: changes.workshop,
  workshopaddress: changes.workshopAddress,
  skill: changes.expertise,
  IsPartsSupplierOwner: form.isSupplierOwner,
  SupplierCode: form.supplierCode,
  Version: user.Version,
});

/** The session's record after a save; what the reply leaves out stays as it was. */
export function savedUser(user: UserInfoRecord, saved: ProfileUpdateReply): UserInfoRecord {
  const {
    isGarageOwner = user.isGarageOwner,
    Role = user.Role,
    Name = user.Name,
    AlternatePhone = user.AlternatePhone,
    Email = user.Email,
    Address = user.Address,
    WorkshopAddress = user.WorkshopAddress,
    Skill = user.Skill,
    fuelstationId: FsId = user.FsId,
  } = saved;
  return {
    ...user,
    isGarageOwner,
    Role,
    Name,
    AlternatePhone,
    Email,
    Address,
    WorkshopAddress,
    Skill,
    FsId,
  };
}
