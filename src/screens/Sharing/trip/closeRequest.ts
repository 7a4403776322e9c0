import { closeBelow } from '#/navigation';
import type { ResourceRequestPayload } from '#/records/sharing';
import { endRequest, openTrip } from '#/state/openTrip';

/** A request is over: its pages close below the one in sight, and those of other customers stay. */
export async function closeRequest(request: ResourceRequestPayload) {
  const { SearchGroupId, ProfileId } = request;
  closeBelow(['OrderForResource'], { SearchGroupId, ProfileId });
  if (openTrip()?.request.SearchGroupId === SearchGroupId) closeBelow(['ResourceDirection']);
  await endRequest(request);
}
