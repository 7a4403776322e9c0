import { useIsFocused } from '@react-navigation/native';
import { create } from 'zustand';
import { useTexts, type TextKey } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { getSession } from '#/state/session';
import { AlertDialog } from './AlertDialog';

const useQuestion = create<{ message: TextKey | null }>()(() => ({ message: null }));

/** Does what needs an account. A guest is asked to sign in first, and afterwards is back where he was. */
export function withAccount(action: () => void, message: TextKey = 'alert:notLoggedin') {
  if (getSession().isLoggedin) action();
  else useQuestion.setState({ message });
}

/** Every screen has one: on phones a dialog can't rise above a screen that is itself a modal. */
export function GuestGate() {
  const { t } = useTexts();
  const { message } = useQuestion();
  const isFocused = useIsFocused();
  if (!message || !isFocused) return null;
  const close = () => useQuestion.setState({ message: null });
  return (
    <AlertDialog
      visibility
      onRequestClose={close}
      title={t('alert:title')}
      message={t(message)}
      leftButtonText={t('alert:cancel')}
      rightButtonText={t('alert:sign_in')}
      pressLeftButton={close}
      pressRightButton={() => {
        close();
        navigate('SignInStepOne_Screen');
      }}
    />
  );
}
