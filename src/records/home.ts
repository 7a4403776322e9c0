import type { TextPair } from '#/i18n/texts';
import type { UserInfoRecord } from './accounts';
import { isCustomer, isDriver, isFuelAttendant } from './roles';
import { serviceIds } from './services';

/** What the home and its bar show of the back end, under the names that the wire uses. */

export interface NotificationRecord {
  Id: number;
  /** One of the `notificationTypes`. */
  TypeId: number;
  ServiceId: number | null;
  RequestId: number | null;
  JobCardId: number | null;
  ActionId: number | null;
  ImageIcon: string;
  Title: string;
  Description: string;
  CreatedOn: string;
  ReadByUser: boolean;
  /** The route that it opens whatever its type, and the parameters as JSON text, as the push message of the same has them. */
  ScreenName?: string;
  ScreenParameter?: string;
}

/** An offer leads to a route of the app. */
export interface OfferRecord {
  Id: number;
  IsActive: boolean;
  /** The service that it is about. */
  HightlightServiceId: number;
  /** In two lines, parted by "<br/>". */
  OfferTitle: string;
  OfferTitelEn: string;
  OfferHeadingBn: string | null;
  OfferHeadingEn: string | null;
  ButtonTitle: string;
  ButtonTitelEn: string;
  ImageUrl: string;
  ScreenName: string;
  /** JSON text of the route's parameters. */
  ScreenParameter: string;
  DiscountPercent: number;
  DiscountedFixedPrice: number;
}

/** Offers that hold and concern the user: some services are for customers only, others for refuelling. */
export const offersFor = (user: UserInfoRecord | null, offers: OfferRecord[]) =>
  offers.filter(({ IsActive, HightlightServiceId: service }) => {
    if (!IsActive || !user || isCustomer(user)) return IsActive;
    if (isDriver(user) || isFuelAttendant(user)) return service === serviceIds.refuel;
    return service !== serviceIds.refuel && service !== serviceIds.subscriptions;
  });

/** What a card says of an offer. */
export function offerTexts({ OfferTitle, OfferTitelEn, OfferHeadingBn, OfferHeadingEn }: OfferRecord) {
  const [bn, en] = [OfferTitle, OfferTitelEn].map((text) => (text ?? '').split('<br/>').map((line) => line.trim()));
  const line = (at: number): TextPair => ({ bn: bn?.[at] ?? '', en: en?.[at] ?? '' });
  return { title: line(0), subtitle: line(1), heading: { bn: OfferHeadingBn ?? '', en: OfferHeadingEn ?? '' } };
}

/** A service that the home offers at once. */
export interface HomePageTopService {
  HomePageTopServiceId: number;
  HomePageTopServiceName: string;
  HomePageTopServiceEnglishName: string;
  HomePageTopServiceIconUrl: string;
  /** "ShowServiceDetail", or anything else for the services below it. */
  HomePageTopServiceTapAction: string;
  ServiceName: string;
  EnglishName: string;
}
