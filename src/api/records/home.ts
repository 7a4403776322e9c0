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
