/** Orders, under the names that the wire uses. */

/** The finished order that the customer has yet to review. */
export interface FeedbackCheckResult {
  /** Nothing is to be reviewed. */
  Status?: boolean;
  serviceId?: number;
  serviceRequestId?: number;
  OrderDateTime?: string;
  ServiceEnglishName?: string;
  ServiceName?: string;
}
