import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';

/** For whoever comes for a card that its garage has cancelled, say, and that he can't begin anew. */
export function NoCard() {
  const { t } = useTexts();
  return <Notice text={t({ en: 'This job card no longer exists', bn: 'এই জব কার্ডটি আর নেই' })} />;
}
