import { once, useSend } from '#/api/calls';
import type { Endpoint } from '#/api/endpoints';
import { useTexts } from '#/i18n/texts';
import { finish, useScreen } from '#/navigation';
import type { ProfileUpdatePayload, ProfileUpdateReply, Role } from '#/records/accounts';
import { isFreeChoice } from '#/records/roles';
import { getSession, setUserInfo } from '#/state/session';
import { showToast } from '#/state/toast';
import { setPendingRole } from './pendingRole';
import { savedUser } from './profileForm';

const EXISTING_OWNER = 'This workshop has an existing owner. Please create your own workshop.';

/** Sends the profile, and ends on the success screen with the message; most roles end with a word on their review. */
export function useSaveProfile<Payload extends ProfileUpdatePayload>(endpoint: Endpoint<Payload, ProfileUpdateReply>) {
  const { t } = useTexts();
  const screen = useScreen();
  const sending = useSend(endpoint);

  /** Whoever has left the form meanwhile stays where he is. */
  const end = (message: string, animationType?: 'review') =>
    screen.isFocused() ? finish({ message, animationType }) : showToast(message, 'success');

  async function send(role: Role, payload: Payload, message: string) {
    const saved = await sending.mutateAsync(payload).catch(({ message }: Error) => {
      if (message === EXISTING_OWNER) showToast(t('edit_profile:not_allowed'));
    });
    const { userInfo } = getSession();
    if (!saved || !userInfo) return;
    if (isFreeChoice(role)) {
      end(message);
      await setUserInfo(savedUser(userInfo, saved));
    } else {
      await setPendingRole(role);
      end(t(role === 'ps' ? 'edit_profile:toast' : 'edit_profile:sp_toast'), 'review');
    }
  }
  const save = (role: Role, payload: Payload, message = t('edit_profile:toast')) =>
    once(['profile'], () => send(role, payload, message));
  return { save, isSaving: sending.isPending };
}
