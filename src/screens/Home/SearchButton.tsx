/*
 * Opens the service search from a heading's line; its label is exported because the search field
 * itself is announced by the same words.
 */
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { IconButton } from '#/components/basics/IconButton';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';

export const searchLabel = { en: 'Search services', bn: 'সার্ভিস খুঁজুন' };

export function SearchButton() {
  const { t } = useTexts();
  return <IconButton icon="magnify" label={t(searchLabel)} color={COLOR_PRIMARY} onPress={() => navigate('search')} />;
}
