import type { AddressRecord } from '#/records/addresses';
import type { AnyParams } from './any';

interface AddressEditParams {
  /** The profile editor opened the list, and gets the user back from the form. */
  fromProfile?: boolean;
}

export interface ProfileParams {
  UpdateNameEmail: AnyParams;
  UserProfile_Screen: AnyParams;
  EditProfile_Screen: AnyParams;
  LocationShare: AnyParams;
  myTechnician: AnyParams;
  addressEdit: AddressEditParams | undefined;
  addressForm: { info: AddressRecord; fromProfile?: boolean };
}
