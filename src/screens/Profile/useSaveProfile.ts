import { ask, failureText } from '#/api/calls';
import type { Endpoint } from '#/api/endpoints';
import { persistently } from '#/api/queries';
import { readUser } from '#/api/refreshSession';
import { useSending } from '#/api/useSend';
import { useFinish } from '#/components/page/useFinish';
import { useTexts } from '#/i18n/texts';
import type { ProfileUpdatePayload, ProfileUpdateReply, UserInfoRecord } from '#/records/accounts';
import { isRoleRequest } from '#/records/roles';
import { getSession, setUserInfo } from '#/state/session';
import { setPendingRole } from './pendingRole';
import { savedUser } from './profileForm';

const EXISTING_OWNER = 'This workshop has an existing owner. Please create your own workshop.';

/** Sends the profile, and ends on the success screen with the message; most roles end with a word on their review. */
export function useSaveProfile<Payload extends ProfileUpdatePayload>(endpoint: Endpoint<Payload, ProfileUpdateReply>) {
  const { t } = useTexts();
  const finish = useFinish();
  const { send, isSending: isSaving } = useSending(
    ['user', 'profile'],
    /** The call carries the whole profile: a role, say, that was granted since the form opened must be in it. */
    persistently(async (payloadFor: (user: UserInfoRecord) => Payload) => {
      const payload = payloadFor(await readUser());
      return { payload, saved: await ask(endpoint, payload) };
    }),
    (error) => (error.message === EXISTING_OWNER ? t('edit_profile:not_allowed') : failureText(error)),
  );

  async function end({ payload, saved }: { payload: Payload; saved: ProfileUpdateReply }, message: string) {
    const { userInfo } = getSession();
    if (!userInfo) return;
    const role = payload.isGarageOwner ? 'go' : payload.role;
    if (!isRoleRequest(payload, userInfo)) {
      finish({ message });
      await setUserInfo(savedUser(userInfo, saved));
    } else {
      await setPendingRole(role);
      finish({ message: t(role === 'ps' ? 'edit_profile:toast' : 'edit_profile:sp_toast'), animationType: 'review' });
    }
  }
  const save = (payloadFor: (user: UserInfoRecord) => Payload, message = t('edit_profile:toast')) =>
    send(payloadFor, (sent) => end(sent, message));
  return { save, isSaving };
}
