/** What the home and its bar show of the back end, under the names that the wire uses. */

export interface NotificationRecord {
  Id: number;
  /** What it is about, and so which screen it opens. */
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
