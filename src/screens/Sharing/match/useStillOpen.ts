import { useEffect, useEffectEvent } from 'react';
import { useTexts } from '#/i18n/texts';
import { leave } from '#/navigation';
import { hasEnded, type Match } from '#/state/endedMatches';
import { showToast } from '#/state/toast';

/** Closes a page to which a message led that is older than the end of its match, after a word on it. */
export function useStillOpen({ SearchGroupId, ProfileId }: Match) {
  const { t } = useTexts();
  const close = useEffectEvent((isOver: boolean) => {
    if (!isOver) return;
    showToast(t({ en: 'This request is over', bn: 'এই রিকোয়েস্টটি আর নেই' }));
    leave();
  });
  useEffect(
    () => void hasEnded({ SearchGroupId, ProfileId }).then((isOver) => close(isOver)),
    [SearchGroupId, ProfileId],
  );
}
