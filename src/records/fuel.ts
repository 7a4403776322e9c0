/** Refuelling, under the names that the wire uses. */

/** A choice of a list that the back end keeps; 0 stands for any. */
export interface FuelChoice {
  value: number | string;
  label: string;
}

/** A vehicle that a driver is assigned to, and how he looks. */
export interface DrivenVehicle {
  value: number;
  Name: string;
  description?: string | null;
  bnDescription?: string | null;
  imgUrl?: string | null;
  driverName?: string;
  phone?: string;
}

/** What a fuel is called, and what a unit of it costs. */
export interface FuelPriceItem {
  /** "octane". */
  Value: string;
  Label: string;
  BnLabel: string;
  Description: string;
  BnDescription: string;
  PricePerUnit: number;
  UnitName: string;
}

/** Where the owner lets his driver refuel, as the device remembers it for the next order. */
export interface FuelAddressMemo {
  city: FuelChoice | null;
  area: FuelChoice | null;
  /** JSON text of a list of `FuelChoice`. */
  station: string;
}

/** An owner's order for fuel, by the names of its fields; what was left open is "0". */
export interface DigitalRefuelRequest {
  serviceId: number;
  appType: 'android' | 'ios';
  userResponse: Record<'rdFuelType' | 'rdVehicle' | 'city' | 'area' | 'station' | 'totalAmount', FuelChoice['value']>;
  /** The same order has the same name, however often it is sent. */
  orderKey?: string;
}

/** The same as the driver reads it. */
export interface DriverFuelOrder {
  orderId: number;
  orderDateTime: string;
  fuelType: string | null;
  fuelTypeBengaliName: string | null;
  amountTaka: number;
  area: string | null;
  city: string | null;
  /** There is a proof to look at. */
  isCompleted: boolean;
  /** As the owner chose them: "7, 12". */
  fuelStationIds: string;
}

/** The driver's word, and his pictures, for what went into the tank. */
export interface DriverRefuelProof {
  orderId: number;
  /** The meter of the pump. */
  fuelFillingProof: string;
  fuelStationId: number | string;
  OdometerImage: string | null;
}

export interface RefuelTransaction {
  fuelFillingProof: string | null;
  OdometerImage: string | null;
  isVerifiedByCarOwner: boolean;
}

/**
 * Round amounts are what everybody buys: with any other one a driver can't pass off the picture of somebody else's
 * refuelling.
 */
export const isRound = (amount: string) => amount !== '' && Number(amount) % 5 === 0;

/** A vehicle at the pump, and who pays for it. */
export interface QrScanResult {
  VehicleOwnerName?: string | null;
  VehicleOwnerCompanyName?: string | null;
  VehicleImageUrl?: string | null;
  VehicleManufacturer?: string | null;
  VehicleModel?: string | null;
  VehicleManufacturingYear?: string | number | null;
  VehicleRegistartionNumber?: string | null;
  /** In whole taka. */
  RefuelingBalance?: number | null;
  /** He can't pay by balance. */
  isBannedForRefueling?: boolean;
  /** What he has ordered; an amount of 0 is left to the station. */
  ExistingRefuelingOrder?: RefuelingOrder | null;
  /** That order, and those before it that still wait: a car may take its gas at another station than its octane. */
  OpenRefuelingOrders?: RefuelingOrder[];
}

export interface RefuelingOrder {
  Id: number;
  Amount: number;
  /** Empty where that is left to the station. */
  FuelType: string;
}

/** In taka: whoever has less can't pay by balance. */
export const LEAST_BALANCE = 100;

export const paymentTypes = { cash: 1, balance: 2 } as const;
export type PaymentType = (typeof paymentTypes)[keyof typeof paymentTypes];

/** A refuelling that the station has done. */
export interface RefuelOrderRequest {
  /** 0 where nothing had been ordered. */
  orderId: number;
  /** The picture of the meter. Its address tells the sale from every other: sent again it is the same. */
  fuelFillingProof: string;
  vehicleId: number | string;
  price: string;
  fuelType: string;
  paymentType: PaymentType;
}

export interface FuelSalesReportRequest {
  /** From 0. */
  pageIndex: number;
  pageSize: number;
  /** 0 asks for all companies, and leaves out personal sales. */
  companyId: number | null;
  /** The phone of one owner. */
  userName: string | null;
  paymentType: PaymentType | null;
  /** Finds one sale, whenever it was. */
  fuelFillingProof?: string;
  /** "MM/DD/YYYY"; without them it is today. */
  startDate?: string;
  endDate?: string;
}

/** One sale of a station. What the customer paid and the station didn't earn is the platform's commission. */
export interface FuelSalesRecord {
  Id: number;
  ServiceRequestId: number;
  CompanyName: string | null;
  UserName: string | null;
  PaymentType: number;
  FuelType: string | null;
  CustomerPrice: number;
  Earning: number;
  RequestedDateTime: string;
  /** Of a sale that was asked for by it. */
  fuelFillingProof?: string;
}

export interface FuelSalesReport {
  list?: FuelSalesRecord[] | null;
  pageCount: number;
  /** Over all pages, as the count. */
  totalEarning: number;
  salesCount: number;
  startDate: string;
  endDate: string;
}
