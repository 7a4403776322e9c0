import { createContext, useContext } from 'react';
import { create } from 'zustand';
import { cloudIdentity } from '#/device/cloud';
import { secret } from '#/device/secret';
import { storage } from '#/device/storage';
import type { AppInfoRecord, UserInfoRecord } from '#/records/accounts';
import { parseStored } from '#/records/json';
import { effectiveRole } from '#/records/roles';
import { getStaticConfig } from '#/records/staticConfig';

export interface Session {
  /** The session has not yet been read from the device. */
  isLoading: boolean;
  isLoggedin: boolean;
  userInfo: UserInfoRecord | null;
  appInfo: AppInfoRecord | null;
  authToken: string | null;
  /** The intro was dismissed once. */
  intro: boolean;
  /**
   * How the last session of this run ended. When it has expired, its user is still known here: he is asked to sign in
   * again, and finds what he had open.
   */
  ended: null | 'signed-out' | 'expired';
}

const signedOut = { isLoggedin: false, userInfo: null, appInfo: null, authToken: null };

const store = create<Session>()(() => ({ ...signedOut, isLoading: true, intro: false, ended: null }));
export const getSession = store.getState;

type View = (session: Session) => Session;

/** How a page sees the session. */
export const SessionView = createContext<View>((session) => session);

/** Whoever gets another role while he uses a page goes on there as who he was when he opened it. */
export function inRole(): View {
  let { userInfo: known } = getSession();
  let last: Session | undefined;
  let view: Session;
  return (session) => {
    if (session === last) return view;
    const { userInfo } = session;
    const isOther = !!known && known.Phone === userInfo?.Phone && effectiveRole(known) !== effectiveRole(userInfo);
    if (!isOther) known = userInfo;
    last = session;
    view = isOther ? { ...session, userInfo: known } : session;
    return view;
  };
}

const same = <Part>(session: Session) => session as Part;

/** Who is signed in. Screens read it as a hook, everything else through `getSession`. */
export const useAuth = Object.assign(function useAuth<Part = Session>(select: (session: Session) => Part = same): Part {
  const view = useContext(SessionView);
  return store((session) => select(view(session)));
}, store);

/** What a question of `roles` says of the user. */
export const useUserIs = (question: (user: UserInfoRecord | null) => boolean) =>
  useAuth(({ userInfo }) => question(userInfo));

/** What the back end tunes in the running app. */
export const useSettings = () => getStaticConfig(useAuth(({ appInfo }) => appInfo?.StaticConfigurations));

/** False once his session has ended: an answer that was still on its way to him must then be dropped. */
export const isSignedIn = (user: UserInfoRecord | null) =>
  !!user && getSession().userInfo?.Phone === user.Phone && getSession().ended !== 'expired';

/** Waits for whoever has to sign in again. False when somebody else has done so. */
export async function isBack() {
  const { userInfo, ended } = getSession();
  if (ended === 'expired')
    await new Promise<void>((goOn) => {
      const stop = useAuth.subscribe((session) => {
        if (session.ended === 'expired') return;
        stop();
        goOn();
      });
    });
  return getSession().userInfo?.Phone === userInfo?.Phone;
}

/**
 * Whoever presses now. What comes back says whether he still is who is signed in: nothing is said to anybody else of what
 * he did, nor done for him. A guest who signs in meanwhile stays the same.
 */
export function asker() {
  const { userInfo } = getSession();
  const wasSignedIn = isSignedIn(userInfo);
  return () => !wasSignedIn || isSignedIn(userInfo);
}

export async function restoreSession() {
  const [stored, authToken] = await Promise.all([
    storage.getAll('userInfo', 'appInfo', 'hideIntro'),
    secret.get('userAuthToken'),
  ]);
  const userInfo = parseStored<UserInfoRecord>(stored.userInfo);
  // An iPhone keeps the secrets of an app that was deleted. A guest has none.
  if (!userInfo) void dropSecrets();
  useAuth.setState({
    isLoading: false,
    isLoggedin: !!userInfo,
    userInfo,
    appInfo: parseStored(stored.appInfo),
    authToken: (userInfo && authToken) || null,
    intro: !!stored.hideIntro,
  });
}

export async function setAuthToken(authToken: string | null) {
  useAuth.setState({ authToken });
  await (authToken ? secret.set('userAuthToken', authToken) : secret.remove('userAuthToken'));
}

/** What proves who the user is, to the back end and to the cloud. */
export const dropSecrets = () => Promise.all([cloudIdentity.signOut(), secret.remove('userAuthToken')]);

/** Replaces the user record; a user record is what makes the session signed in. */
export async function setUserInfo(userInfo: UserInfoRecord) {
  useAuth.setState({ userInfo, isLoggedin: true, ended: null });
  await storage.set('userInfo', JSON.stringify(userInfo));
}

/** Follows a change that the back end has made to the user's record. */
export async function changeUserInfo(changes: Partial<UserInfoRecord>) {
  const { userInfo } = getSession();
  if (userInfo) await setUserInfo({ ...userInfo, ...changes });
}

export async function setAppInfo(appInfo: AppInfoRecord) {
  useAuth.setState({ appInfo });
  await storage.set('appInfo', JSON.stringify(appInfo));
}

export async function hideIntro() {
  await storage.set('hideIntro', 'true');
}

/** Forgets the user in memory; `endSession` removes what lies on the device, too. */
export const clearSession = () => useAuth.setState({ ...signedOut, intro: false, ended: 'signed-out' });
