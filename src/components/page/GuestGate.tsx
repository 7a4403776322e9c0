import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { create } from 'zustand';
import { useTexts, type TextKey } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { getSession } from '#/state/session';
import { AlertDialog } from './AlertDialog';

interface Question {
  message: TextKey;
  action: () => void;
}
interface State {
  asked: Question | null;
  /** What is done as soon as he has signed in. */
  wanted: (() => void) | null;
}
const useQuestion = create<State>()(() => ({ asked: null, wanted: null }));

/** Does what needs an account. A guest is asked to sign in first; then he is back where he was, and it is done. */
export function withAccount(action: () => void, message: TextKey = 'alert:notLoggedin') {
  if (getSession().isLoggedin) action();
  else useQuestion.setState({ asked: { message, action } });
}

/** Every screen has one: on phones a dialog can't rise above a screen that is itself a modal. */
export function GuestGate() {
  const { t } = useTexts();
  const asked = useQuestion((question) => question.asked);
  const isFocused = useIsFocused();
  const hasAsked = useRef(false);
  useEffect(() => {
    if (!isFocused) return;
    const { isLoggedin } = getSession();
    const { wanted } = useQuestion.getState();
    // The first screen of a guest is gone once he has signed in: another one then does what he wanted.
    if (isLoggedin || hasAsked.current) useQuestion.setState({ wanted: null });
    if (isLoggedin) wanted?.();
    hasAsked.current = false;
  }, [isFocused]);

  if (!asked || !isFocused) return null;
  const close = () => useQuestion.setState({ asked: null });
  return (
    <AlertDialog
      visibility
      onRequestClose={close}
      title={t('alert:title')}
      message={t(asked.message)}
      rightButtonText={t('alert:sign_in')}
      pressRightButton={() => {
        useQuestion.setState({ asked: null, wanted: asked.action });
        hasAsked.current = true;
        navigate('SignInStepOne_Screen');
      }}
    />
  );
}
