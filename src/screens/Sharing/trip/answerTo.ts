/*
 * Turns a provider's yes or no into the record that is sent, copying the group and profile from
 * the request and leaving null what the answer doesn't settle.
 */
import { nowText, zonedText } from '#/i18n/dates';
import { resourceIds } from '#/records/resources';
import type { ProviderAnswer, ResourceRequestPayload } from '#/records/sharing';

/** What the provider says to a customer's request. */
export function answerTo(
  { IsRecurring, dayTime, SearchGroupId, ProfileId }: ResourceRequestPayload,
  Accepted: boolean,
): ProviderAnswer {
  const now = zonedText(nowText());
  // ScheduleId is the id of the first slot of the first day, for a one-time request only. A
  // recurring request, or one without days, slots or an id, sends 0.
  return {
    CustomerId: null,
    ResourceType: resourceIds.DRIVER,
    Accepted,
    AcceptedOn: now,
    Hired: null,
    HiredOn: null,
    Rejected: !Accepted,
    RejectedOn: Accepted ? null : now,
    RejectionDescription: null,
    Unattended: null,
    UnattendedOn: null,
    SearchGroupId,
    ScheduleId: (!IsRecurring && dayTime?.[0]?.slots?.[0]?.ResourceSharingScheduleId) || 0,
    SharingFromDate: null,
    SharingToDate: null,
    SharingFromTime: null,
    SharingToTime: null,
    ResourceProfileId: ProfileId,
  };
}
