/*
 * Shows a dialog with two languages and sends the picked one through `changeLanguage`. The choice
 * is local state laid over the current language, and `close` clears it, so cancelling leaves the
 * app's language as it was.
 */
import { useState } from 'react';
import { persistently } from '#/api/queries';
import { useSending } from '#/api/useSend';
import { OptionList } from '#/components/choices/OptionList';
import { AlertDialog } from '#/components/page/AlertDialog';
import type { OverlayProps } from '#/components/page/Overlay';
import { useTexts, type ApiLanguage } from '#/i18n/texts';
import { changeLanguage } from './changeLanguage';

/** Offers the languages; the app speaks the chosen one once the back end does, too. */
export function LanguageChangeModal({ visibility, onRequestClose }: OverlayProps) {
  const { t, language: current } = useTexts();
  const [chosen, setChosen] = useState<ApiLanguage>();
  // Nothing is chosen when the dialog opens, so the current language is marked. Pressing Update
  // without a pick therefore sends the current language again.
  const language = chosen ?? current;
  const close = () => {
    // The component can stay mounted while hidden; without this reset a cancelled choice would
    // still be marked at the next opening.
    setChosen(undefined);
    onRequestClose();
  };
  const change = useSending(['user', 'language'], persistently(changeLanguage));
  return (
    <AlertDialog
      visibility={visibility}
      onRequestClose={close}
      title={t('profile:translate')}
      leftButtonText="Cancel"
      rightButtonText="Update"
      pressRightButton={() => change.send(language, close)}
      isLoading={change.isSending}
    >
      <OptionList
        label={t('profile:translate')}
        data={[
          { value: 'bengali', label: t('profile:bengali') },
          { value: 'english', label: t('profile:english') },
        ]}
        selected={language}
        onChange={setChosen}
        disabled={change.isSending}
      />
    </AlertDialog>
  );
}
