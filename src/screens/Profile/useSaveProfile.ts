import { useMutation } from '@tanstack/react-query';
import { ask, failureText, once } from '#/api/calls';
import type { Endpoint } from '#/api/endpoints';
import { readUser } from '#/api/refreshSession';
import { useFinish } from '#/components/page/useFinish';
import { useTexts } from '#/i18n/texts';
import type { ProfileUpdatePayload, ProfileUpdateReply, UserInfoRecord } from '#/records/accounts';
import { isRoleRequest } from '#/records/roles';
import { getSession, setUserInfo } from '#/state/session';
import { showToast } from '#/state/toast';
import { setPendingRole } from './pendingRole';
import { savedUser } from './profileForm';

const EXISTING_OWNER = 'This workshop has an existing owner. Please create your own workshop.';

/** Sends the profile, and ends on the success screen with the message; most roles end with a word on their review. */
export function useSaveProfile<Payload extends ProfileUpdatePayload>(endpoint: Endpoint<Payload, ProfileUpdateReply>) {
  const { t } = useTexts();
  const finish = useFinish();
  const { mutateAsync, isPending: isSaving } = useMutation({
    /** The call carries the whole profile: a role, say, that was granted since the form opened must be in it. */
    async mutationFn(payloadFor: (user: UserInfoRecord) => Payload) {
      await readUser();
      const payload = payloadFor(getSession().userInfo!);
      return { payload, saved: await ask(endpoint, payload) };
    },
    onError: (error) =>
      showToast(error.message === EXISTING_OWNER ? t('edit_profile:not_allowed') : failureText(error)),
  });

  async function send(payloadFor: (user: UserInfoRecord) => Payload, message: string) {
    const sent = await mutateAsync(payloadFor).catch(() => null);
    const { userInfo } = getSession();
    if (!sent || !userInfo) return;
    const { payload, saved } = sent;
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
    once(['profile'], () => send(payloadFor, message));
  return { save, isSaving };
}
