import { now, nowText, zonedText } from '#/i18n/dates';
import { textOf } from '#/i18n/texts';
import { afterDeed, matchStates, type MatchDeed, type MatchName } from '#/records/matches';
import { resourceIds } from '#/records/resources';
import type {
  CustomerCancel,
  ProviderAnswer,
  ResourceRequestPayload,
  ResourceSharingLogReply,
} from '#/records/sharing';
import { dropMatch, goesOn, keepMatch, latest, matches, type KnownMatch, type TripLog } from '#/state/matches';
import { getSession } from '#/state/session';
import { ask, CallFailed, isRefusal } from './calls';
import { ApiEndpoints } from './endpoints';
import { readMatch, readMatches } from './matchNews';
import { useSend, useSending } from './useSend';

const { RESOURCE_SHARING_SAVE_LOG, SAVE_RESOURCE_SHARING_STATUS } = ApiEndpoints;

/** What the provider says to a customer's request. */
function answerTo(
  { IsRecurring, dayTime, SearchGroupId, ProfileId }: ResourceRequestPayload,
  Accepted: boolean,
  RejectionDescription: string | null,
): ProviderAnswer {
  const answeredOn = zonedText(nowText());
  return {
    CustomerId: null,
    ResourceType: resourceIds.DRIVER,
    Accepted,
    AcceptedOn: answeredOn,
    Hired: null,
    HiredOn: null,
    Rejected: !Accepted,
    RejectedOn: Accepted ? null : answeredOn,
    RejectionDescription,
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

const cancelOf = ({ SearchGroupId, ProfileId }: MatchName): CustomerCancel => ({
  ResourceType: resourceIds.DRIVER,
  SearchGroupId,
  ResourceProfileId: ProfileId,
  CanceledByCustomer: true,
  CanceledByCustomerOn: zonedText(nowText()),
  CustomerCancelationReason: '',
});

export const withoutCountry = (phone: string) => phone.replace(getSession().userInfo?.CountryCode ?? '', '');

/** What runs may have been started on another phone. */
const logIn = ({ LogId: id, SharingStartDateTime: startedAt }: ResourceSharingLogReply) =>
  id ? { id, startedAt } : undefined;

/** Tells the back end of a deed, and says what is known of the trip from then on. */
async function tell(match: KnownMatch, deed: MatchDeed): Promise<TripLog | undefined> {
  if (match.side === 'customer') return void (await ask(SAVE_RESOURCE_SHARING_STATUS, cancelOf(match.about)));
  const { about, log } = match;
  if (deed === 'accept' || deed === 'reject') {
    const takesBack = deed === 'reject' && (match.state !== 'asked' || match.said === 'accept');
    const answer = answerTo(about, deed === 'accept', takesBack ? 'Cancelled after the yes' : null);
    return void (await ask(SAVE_RESOURCE_SHARING_STATUS, answer));
  }
  const { LogId, SharingStartDateTime = nowText() } = await ask(RESOURCE_SHARING_SAVE_LOG, {
    Id: deed === 'start' ? 0 : (log?.id ?? 0),
    ResourceType: resourceIds.DRIVER,
    CustomerPhoneWithoutContryCode: withoutCountry(about.CustomerPhone),
    Paid: deed === 'pay',
    SearchGroupId: about.SearchGroupId,
    ResourceProfileId: about.ProfileId,
  });
  if (deed === 'start') return { id: LogId, startedAt: SharingStartDateTime };
  return deed === 'end' ? { ...log, endedAt: nowText() } : undefined;
}

const noTrip = { en: 'This trip was not found', bn: 'ট্রিপটি পাওয়া যায়নি' };

/** A trip ends, and is paid, by its number: without one another would start. */
async function withTrip(match: KnownMatch) {
  if (!match.log?.id) await readMatch(match, keepMatch);
  const known = latest(match);
  if (!known.log?.id) throw new CallFailed(textOf(noTrip), true);
  return known;
}

/**
 * Refused, a match is what the refusal says of it, if anything. Without an answer the phone looks how it stands, and never
 * does the same again by itself.
 */
async function act(match: KnownMatch, deed: MatchDeed, onAnswer = () => {}) {
  const before = deed === 'end' || deed === 'pay' ? await withTrip(latest(match)) : latest(match);
  const wanted = afterDeed(before.state, before.side, deed, goesOn(before));
  // Whoever has said yes is expected, though he may never hear that it was heard.
  if (before.side === 'provider' && before.state === 'asked' && (deed === 'accept' || deed === 'reject'))
    await keepMatch({ ...before, since: now(), said: deed });
  try {
    const log = await tell(before, deed);
    onAnswer();
    const known = latest(match);
    const state = afterDeed(known.state, known.side, deed, goesOn(known));
    if (state) await keepMatch({ ...known, state, log });
    // When a trip ended, and who else waits, is the back end's word.
    void readMatches();
  } catch (error) {
    if (isRefusal(error)) {
      const stated = matchStates.find((one) => one === error.reason);
      // Whoever doesn't want a request has done with it.
      const state = stated ?? (deed === 'reject' && latest(match).state === 'asked' ? 'over' : undefined);
      if (state) {
        await keepMatch({ ...latest(match), state, log: logIn(error.answer) });
        void readMatches();
      } else if (deed === 'accept') await dropMatch(match);
    } else {
      let isDone = false;
      await readMatch(latest(match), (told) => {
        isDone = told.state === wanted;
        if (isDone) onAnswer();
        return keepMatch(told);
      }).catch(() => {});
      if (isDone) return;
    }
    throw error;
  }
}

/** What the user does about a match. What goes wrong is told. */
export function useMatchDeed(match: KnownMatch) {
  const { SearchGroupId, ProfileId } = match.about;
  const { send, isSending, sent } = useSending(
    ['match', SearchGroupId, ProfileId],
    ({ deed, onAnswer }: { deed: MatchDeed; onAnswer?: () => void }) => act(match, deed, onAnswer),
  );
  return {
    act: (deed: MatchDeed, onAnswer?: () => void) => send({ deed, onAnswer }),
    /** What is being done. */
    doing: isSending ? sent?.deed : undefined,
  };
}

/** Withdraws a search, whoever was asked for it or has said yes. */
export function useWithdrawal({ SearchGroupId = 0 }: Partial<MatchName>) {
  const { send, isSending } = useSend(SAVE_RESOURCE_SHARING_STATUS, ['match', SearchGroupId], { mayRepeat: true });
  async function forget() {
    for (const match of matches())
      if (match.about.SearchGroupId === SearchGroupId) await keepMatch({ ...match, state: 'over' });
  }
  return {
    withdraw: (onDone: () => void) =>
      send(cancelOf({ SearchGroupId, ProfileId: 0 }), () => forget().then(onDone), readMatches),
    isSending,
  };
}
