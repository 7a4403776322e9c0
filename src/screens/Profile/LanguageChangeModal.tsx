import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { failureText, once } from '#/api/calls';
import { OptionList } from '#/components/choices/OptionList';
import { AlertDialog } from '#/components/page/AlertDialog';
import type { OverlayProps } from '#/components/page/Overlay';
import { useTexts, type ApiLanguage } from '#/i18n/texts';
import { showToast } from '#/state/toast';
import { changeLanguage } from './changeLanguage';

/** Offers the languages; the app speaks the chosen one once the back end does, too. */
export function LanguageChangeModal({ visibility, onRequestClose }: OverlayProps) {
  const { t, language: current } = useTexts();
  const [chosen, setChosen] = useState<ApiLanguage>();
  const language = chosen ?? current;
  const close = () => {
    setChosen(undefined);
    onRequestClose();
  };
  const change = useMutation({
    mutationFn: (language: ApiLanguage) => once(['language'], () => changeLanguage(language)),
    onSuccess: close,
    onError: (error) => showToast(failureText(error)),
  });
  return (
    <AlertDialog
      visibility={visibility}
      onRequestClose={close}
      title={t('profile:translate')}
      leftButtonText="Cancel"
      rightButtonText="Update"
      pressRightButton={() => change.mutate(language)}
      isLoading={change.isPending}
    >
      <OptionList
        label={t('profile:translate')}
        data={[
          { value: 'bengali', label: t('profile:bengali') },
          { value: 'english', label: t('profile:english') },
        ]}
        selected={language}
        onChange={setChosen}
        disabled={change.isPending}
      />
    </AlertDialog>
  );
}
