/*
 * Makes the sample's price list of car parts by crossing a small catalogue, read from text, with
 * three sellers. A seller's position in his list sets his range of ids and his surcharge, while a
 * part's place among the parts he offers settles its grade, country, condition and count. Nothing
 * is random, so repeated calls yield new but equal records. Adding or moving a row or a seller
 * shifts the ids and properties of those that follow.
 */
import { partCountries, partGrades, type PartsPriceRecord } from '#/records/stock';
import { rowsOf } from './table';

/** What the trade knows: name, model, number, maker, the supplier's price, and words by which it is found. */
const catalogue = rowsOf(`
Brake Pad | Allion | D2118 | Advics | 1450 | brake
Brake Pad | Noah | D2247 | Advics | 1650 | brake
Brake Disc | Axio | R3120 | Brembo | 3200 | brake
Shock Absorber | Allion | 48510 | KYB | 1400 | suspension
Shock Absorber | Premio | 48520 | KYB | 1500 | suspension
Ball Joint | Corolla | SB3881 | 555 | 850 | suspension
Headlight | Axio | 81130 | Koito | 5400 | light; body
Tail Light | Noah | 81550 | Koito | 4100 | light; body
Battery 60 Ah | Unspecified | NS60 | Hamko | 6800 | electric
Alternator | Allion | 27060 | Denso | 7900 | electric; engine
Spark Plug | Unspecified | K16R | Denso | 320 | engine
Timing Belt | Noah | 13568 | Unspecified | 1900 | engine
Radiator | Premio | 16400 | Denso | 6200 | engine; cooling
Water Pump | Axio | 16100 | Aisin | 2700 | engine; cooling
Wiper Blade | Unspecified | Unspecified | Bosch | 450 | body
Side Mirror | Allion | 87910 | Unspecified | 2300 | body
`);

interface Seller {
  id: number;
  name: string;
  phone: string;
  address: string;
  /**
   * Latitude first, then longitude; stockOf reads them by position.
   */
  place: [number, number];
  /**
   * A garage leaves out every third part, has its entry's number as Id and doesn't deliver; the
   * other seller offers the whole catalogue, gets 0 as Id and delivers for a charge.
   */
  isGarage: boolean;
}

const sellers: Seller[] = [
  {
    id: 2087,
    name: 'ঢাকা অটো কেয়ার',
    phone: '01711000004',
    address: 'তেজগাঁও, ঢাকা',
    place: [23.7639, 90.4019],
    isGarage: true,
  },
  {
    id: 2240,
    name: 'গুলশান কার ক্লিনিক',
    phone: '01811778899',
    address: 'গুলশান ১, ঢাকা',
    place: [23.7772, 90.4163],
    isGarage: true,
  },
  {
    id: 1042,
    name: 'নুরুল অটো পার্টস',
    phone: '01711000006',
    address: 'ধোলাইখাল, ঢাকা',
    place: [23.7106, 90.4193],
    isGarage: false,
  },
];

/**
 * Ids follow the order, from brake 1 to cooling 7, so a new tag belongs at the end. The words are
 * those in the catalogue's last column.
 */
export const partTags = ['brake', 'suspension', 'light', 'body', 'electric', 'engine', 'cooling'].map(
  (Name, index) => ({
    Id: index + 1,
    Name,
  }),
);

/**
 * stockOf writes unit 3, Piece, by hand, so Piece has to stay third here.
 */
export const partUnits = ['Set', 'Liter', 'Piece', 'Box'].map((Name, index) => ({ Id: index + 1, Name }));

/** A supplier's part is no garage's entry. */
export const stockOf = (): PartsPriceRecord[] =>
  sellers.flatMap((seller, at) =>
    catalogue
      .filter((_part, index) => index % sellers.length !== at || !seller.isGarage)
      .map(([name, model, number, maker, price, tags], index) => {
        // Counts within the seller's filtered list: the garages get 3300 to 3309 and 3400 to 3410,
        // the supplier 3500 to 3515. More than 100 parts for one seller would run into the next
        // one's ids.
        const entry = 3300 + 100 * at + index;
        // The Noah brake pad costs 1650 at the first garage and 1750 at the supplier, which makes
        // its Price 1980 and 2100.
        const SupplierPrice = Number(price) + 50 * at;
        const country = partCountries[index % 4]!;
        const grade = partGrades[index % 3]!;
        const isUsed = index % 5 === 4;
        // findIndex yields the first match, so rows that share a name share a PartsId: both brake
        // pads get 40, the disc 42.
        return {
          Id: seller.isGarage ? entry : 0,
          PartsPriceId: entry,
          PartsId: 40 + catalogue.findIndex(([other]) => other === name),
          PartsName: name!,
          PartsModelId: 140 + catalogue.findIndex((other) => other[1] === model && other[2] === number),
          PartsModelName: model!,
          PartsModelNo: number!,
          PartsManufacturerId: 240 + catalogue.findIndex((other) => other[3] === maker),
          PartsManufacturerName: maker!,
          PackageSizeInUnit: 1,
          PartsUnitTypeId: 3,
          PartsUnitTypeName: 'Piece',
          WarrentyInMonth: [0, 1, 6, 12][index % 4]!,
          Price: Math.round(SupplierPrice * 1.2),
          SupplierPrice,
          StockCount: index % 7 === 6 ? 0 : 4 + index,
          StockAvailable: index % 7 === 6 ? 0 : 4 + index,
          ImageURLs: [],
          Tags: tags!.split('; '),
          Grade: grade.value,
          GradeName: grade.label.en,
          IsReConditioned: isUsed,
          Condition: isUsed ? 'Recondition' : 'New',
          PMCId: country.value,
          PMCEnglishName: country.label.en,
          IsForOthers: true,
          IsVerified: index % 2 === 0,
          IsDeliveryAvailable: !seller.isGarage,
          IsDeliveredInDhaka: !seller.isGarage,
          DeliveryChargeInDhaka: seller.isGarage ? null : 100,
          IsDeliveredOutSideDhaka: !seller.isGarage,
          DeliveryChargeOutSideDhaka: seller.isGarage ? null : 300,
          ServiceProviderId: seller.id,
          SupplierName: seller.name,
          SupplierWorkshopName: seller.name,
          SupplierAddress: seller.address,
          SupplierPhone: seller.phone,
          SupplierAlternatePhone: null,
          SupplierLatitude: seller.place[0],
          SupplierLongitude: seller.place[1],
          DistanceKMString: null,
          DistanceKMStringBn: null,
        };
      }),
  );
