/** Saved addresses, under the names that the wire uses. */

export interface AddressTypeRecord {
  /** 1 home, 2 office, 7 others; only those may have a title of the user's own. */
  AddressTitleId: number;
  AddressTitle: string;
  AddressTitleInEnglish: string;
}

/** An address, or merely its type as long as the user has none of that type. */
export interface AddressRecord extends Partial<AddressTypeRecord> {
  AddressTitleId: number;
  /** Some records carry their title under this spelling. */
  AdressTitle?: string;
  /** Missing until the address is saved. */
  Id?: number;
  FullAddress?: string;
  Latitude?: number | null;
  Longitude?: number | null;
  Instructions?: string;
  City?: string;
  Country?: string;
  IsDefault?: boolean;
  /** Another one after every change of what can be saved of it. Older back ends leave it out. */
  Version?: string;
}

/** Without an `Id` it is a new address. A new default takes the place of the old one. */
export interface AddressSavePayload extends Omit<AddressRecord, 'AddressTitleInEnglish' | 'AdressTitle' | 'IsDefault'> {
  IsDefault: 'true' | boolean;
}
