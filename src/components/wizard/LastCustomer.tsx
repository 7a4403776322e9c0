import type { CustomerSearch } from '#/api/customers';
import { Suggestion } from '#/components/basics/Suggestion';
import { useTexts } from '#/i18n/texts';

/** Whom staff served last is found again by one press, and by nothing else. */
export function LastCustomer({ search: { offered, find } }: { search: CustomerSearch }) {
  const { t } = useTexts();
  return (
    !!offered && (
      <Suggestion
        icon="history"
        text={`${t({ en: 'Last customer', bn: 'শেষ কাস্টমার' })}: ${offered}`}
        onPress={() => find(offered)}
      />
    )
  );
}
