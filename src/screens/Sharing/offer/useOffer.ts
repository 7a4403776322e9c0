import { ask, changeAnswer, failureText, isRefusal, readNow } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { persistently } from '#/api/queries';
import { useNewId } from '#/api/useNewId';
import { useSending } from '#/api/useSend';
import { carries } from '#/records/carries';
import { nationalPhone } from '#/records/phone';
import type { ResourceSchedule, SharedResource } from '#/records/sharing';
import { useAuth } from '#/state/session';

const { DRIVER_SHARE_SHEDULES, DRIVER_SHARE_ENTRY } = ApiEndpoints;

/** Somebody else, the driver or his owner, has made the offer meanwhile. */
const TAKEN = 'This schedule already exist for this resource.';

/** How the offer that stands is asked for. */
export const useOfferQuestion = (resource: SharedResource) => ({
  ...resource,
  phone: nationalPhone(useAuth(({ userInfo }) => userInfo?.Phone) ?? ''),
});

/** Saves what is offered, over what stands by then. What was refused or lost is told. */
export function useOffer(resource: SharedResource, HourlyRate: number) {
  const question = useOfferQuestion(resource);
  const withId = useNewId(
    DRIVER_SHARE_SHEDULES,
    question,
    ({ ResourceSchedule: stored }) => stored && [{ ...stored, Id: stored.ResourceProfileId ?? undefined }],
    (stored, sent: Partial<ResourceSchedule>) => carries(stored, sent),
  );
  return useSending(
    ['offer', resource.ResourceType, resource.ResourceId],
    persistently(async ({ isNew, ...changes }: Partial<ResourceSchedule> & { isNew: boolean }) => {
      const save = (known: Partial<ResourceSchedule>) =>
        ask(DRIVER_SHARE_ENTRY, { ...nothing, ...known, ...changes, ...resource, HourlyRate });
      if (isNew) await withId(changes, (id) => save({ ResourceProfileId: id ?? null }));
      else await save((await readNow(DRIVER_SHARE_SHEDULES, question)).ResourceSchedule ?? {});
      changeAnswer(DRIVER_SHARE_SHEDULES, question, ({ ResourceSchedule: known }) => ({
        ResourceSchedule: known && { ...known, ...changes },
      }));
    }),
    (error) => (isRefusal(error) && error.message === TAKEN ? 'This schedule already exist' : failureText(error)),
  );
}

/** An offer of which nothing is known yet. */
const nothing: ResourceSchedule = {
  ResourceProfileId: null,
  dayTime: [],
  ResourceCommission: null,
  ResourceImage: null,
  IsAvailable: true,
};
