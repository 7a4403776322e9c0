import { useEffect, useEffectEvent } from 'react';
import { useTexts } from '#/i18n/texts';
import { leave } from '#/navigation';
import { hasEnded } from '#/state/endedMatches';
import { showToast } from '#/state/toast';

/** Closes a page to which a message led that is older than the end of its match, after a word on it. */
export function useStillOpen(group: number) {
  const { t } = useTexts();
  const close = useEffectEvent((isOver: boolean) => {
    if (!isOver) return;
    showToast(t({ en: 'This request is over', bn: 'এই রিকোয়েস্টটি আর নেই' }));
    leave();
  });
  useEffect(() => void hasEnded(group).then((isOver) => close(isOver)), [group]);
}
