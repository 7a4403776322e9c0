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
const useQuestion = create<{ asked: Question | null }>()(() => ({ asked: null }));

/** Does what needs an account. A guest is asked to sign in first; then he is back where he was, and it is done. */
export function withAccount(action: () => void, message: TextKey = 'alert:notLoggedin') {
  if (getSession().isLoggedin) action();
  else useQuestion.setState({ asked: { message, action } });
}

/** Every screen has one: on phones a dialog can't rise above a screen that is itself a modal. */
export function GuestGate() {
  const { t } = useTexts();
  const { asked } = useQuestion();
  const isFocused = useIsFocused();
  const afterwards = useRef<() => void>(undefined);
  useEffect(() => {
    if (!isFocused) return;
    if (getSession().isLoggedin) afterwards.current?.();
    afterwards.current = undefined;
  }, [isFocused]);

  if (!asked || !isFocused) return null;
  const close = () => useQuestion.setState({ asked: null });
  return (
    <AlertDialog
      visibility
      onRequestClose={close}
      title={t('alert:title')}
      message={t(asked.message)}
      leftButtonText={t('alert:cancel')}
      rightButtonText={t('alert:sign_in')}
      pressLeftButton={close}
      pressRightButton={() => {
        close();
        afterwards.current = asked.action;
        navigate('SignInStepOne_Screen');
      }}
    />
  );
}
