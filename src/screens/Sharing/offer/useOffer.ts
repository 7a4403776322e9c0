import { useMutation } from '@tanstack/react-query';
import { ask, changeAnswer, failureText, isRefusal, once, patiently, readNow } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { readAgain } from '#/api/queries';
import { useNewId } from '#/api/useNewId';
import { carries } from '#/records/carries';
import { nationalPhone } from '#/records/phone';
import type { ResourceSchedule, SharedResource } from '#/records/sharing';
import { useAuth } from '#/state/session';
import { showToast } from '#/state/toast';

const { DRIVER_SHARE_SHEDULES, DRIVER_SHARE_ENTRY, GET_DRIVER_LIST, GET_VEHICLES } = ApiEndpoints;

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
  return useMutation({
    mutationFn: ({ isNew, ...changes }: Partial<ResourceSchedule> & { isNew: boolean }) =>
      once([DRIVER_SHARE_ENTRY.url, resource], async () => {
        const save = (known: Partial<ResourceSchedule>) =>
          ask(DRIVER_SHARE_ENTRY, { ...nothing, ...known, ...changes, ...resource, HourlyRate });
        if (isNew) await withId(changes, (id) => save({ ResourceProfileId: id ?? null }));
        else await save((await readNow(DRIVER_SHARE_SHEDULES, question)).ResourceSchedule ?? {});
        changeAnswer(DRIVER_SHARE_SHEDULES, question, ({ ResourceSchedule: known }) => ({
          ResourceSchedule: known && { ...known, ...changes },
        }));
        await patiently(readAgain(DRIVER_SHARE_SHEDULES, GET_DRIVER_LIST, GET_VEHICLES));
      }),
    onError(error) {
      showToast(isRefusal(error) && error.message === TAKEN ? 'This schedule already exist' : failureText(error));
      // What was sent may stand all the same.
      if (!isRefusal(error)) void readAgain(DRIVER_SHARE_SHEDULES);
    },
  });
}

/** An offer of which nothing is known yet. */
const nothing: ResourceSchedule = {
  ResourceProfileId: null,
  dayTime: [],
  ResourceCommission: null,
  ResourceImage: null,
  IsAvailable: true,
};
