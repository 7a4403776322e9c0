/*
 * Joins the parameter tables of the app's areas into one type, from which `navigate`, `useParams`
 * and `Destination` take what a route may be opened with.
 */
import type { AssistantParams } from './assistant';
import type { CareParams } from './care';
import type { DriversParams } from './drivers';
import type { FuelParams } from './fuel';
import type { GarageOfficeParams } from './garageOffice';
import type { GaragesParams } from './garages';
import type { HomeParams } from './home';
import type { OrdersParams } from './orders';
import type { PartsSourcingParams } from './partsSourcing';
import type { PaymentsParams } from './payments';
import type { ProfileParams } from './profile';
import type { ServicesParams } from './services';
import type { SharingParams } from './sharing';
import type { SignInParams } from './signIn';
import type { SpecialsParams } from './specials';
import type { VehiclesParams } from './vehicles';

/** The parameters of every route, by its name. */
export type RouteParams = {
  [Name in keyof All]: All[Name];
};
/**
 * A new table counts only once it is joined here. A route belongs in one table: if two had it, its
 * parameters would have to fit both at once.
 */
type All = AssistantParams &
  CareParams &
  DriversParams &
  FuelParams &
  GarageOfficeParams &
  GaragesParams &
  HomeParams &
  OrdersParams &
  PartsSourcingParams &
  PaymentsParams &
  ProfileParams &
  ServicesParams &
  SharingParams &
  SignInParams &
  SpecialsParams &
  VehiclesParams;

export type RouteName = keyof RouteParams;
