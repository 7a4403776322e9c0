/*
 * Lets people be ticked for an invitation in an overlay that rises from the bottom. The address
 * book is read through a query, and guestsToShow combines its guests with the chosen ones and the
 * search text into the rows to draw. The selection belongs to the caller: a tick goes out through
 * onChange and comes back as chosen, while only the search text is kept here. The invite button
 * comes as soon as one guest is chosen.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { FlatList, useWindowDimensions, View } from 'react-native';
import { PositiveButton } from '#/components/basics/Button';
import { Gap } from '#/components/basics/Gap';
import { Loader } from '#/components/basics/Loader';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { OptionRow } from '#/components/choices/OptionList';
import { SearchField } from '#/components/fields/SearchField';
import { Footer } from '#/components/page/Footer';
import { Notice } from '#/components/page/Notice';
import { TitledOverlay } from '#/components/page/TitledModal';
import { readContacts } from '#/device/contacts';
import { useTexts } from '#/i18n/texts';
import { guestsIn, guestsToShow, type Guest } from './contacts';

interface Props {
  chosen: Guest[];
  onChange: (chosen: Guest[]) => void;
  /**
   * Gets no guests passed, since the caller already holds the chosen ones.
   */
  onInvite: () => void;
  onClose: () => void;
}

/** Whom to invite: people of the phone's address book, and whoever's number is typed. */
export function GuestPicker({ chosen, onChange, onInvite, onClose }: Props) {
  const { t } = useTexts();
  const { height } = useWindowDimensions();
  const [search, setSearch] = useState('');
  // What was read stays in sight until the address book has been read anew.
  const book = useQuery({ queryKey: ['contacts'], queryFn: readContacts, staleTime: 0, retry: false });
  // The chosen guests go in as well, because a tick is turned back from ids into guests by looking
  // them up in this very list. An id that isn't found here drops out of the choice without a word.
  const guests = guestsToShow(guestsIn(book.data ?? []), chosen, search);
  // Null is an answer, unlike undefined, which only means that nothing has been read yet. Null and
  // a failed read both lead to the hint about the phone's settings, and as there is no retry, one
  // failure is enough.
  const isClosed = book.data === null || book.isError;
  return (
    <TitledOverlay
      visibility
      place="bottom"
      title={t({ en: 'Select Contact', bn: 'কনটাক্ট সিলেক্ট করুন' })}
      onRequestClose={onClose}
    >
      <View style={sharedStyles.overList}>
        <SearchField label={t(byName)} value={search} onChangeText={setSearch} />
      </View>
      <FlatList
        role="group"
        data={guests}
        keyExtractor={({ id }) => id}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => (
          <OptionRow
            multiple
            item={{ value: item.id, label: item.name || item.phone, description: item.name && item.phone }}
            selected={chosen.map(({ id }) => id)}
            onChange={(ids) => onChange(ids.flatMap((id) => guests.find((guest) => guest.id === id) ?? []))}
          />
        )}
        ListEmptyComponent={
          book.isLoading ? <Loader /> : <Notice icon="contacts" text={t(isClosed ? notAllowed : nobody)} />
        }
        ItemSeparatorComponent={<Gap size={CONTENT_SPACING / 2} />}
        contentContainerStyle={sharedStyles.padding}
        // All the room that there is, so that nothing moves under the thumb when the button comes.
        style={{ flexShrink: 1, height }}
      />
      {chosen.length > 0 && (
        <Footer>
          <PositiveButton showNextIcon text={t('steadix:invite')} onPress={onInvite} />
        </Footer>
      )}
    </TitledOverlay>
  );
}

const byName = { en: 'Search by name, or type a number', bn: 'নাম অনুযায়ী সার্চ করুন, অথবা নাম্বার লিখুন' };
const nobody = { en: 'No contacts found', bn: 'কোন কনটাক্ট পাওয়া যায়নি' };
const notAllowed = {
  en: 'Your contacts can only be shown if you allow it in the phone’s settings. You can also type a number.',
  bn: 'ফোনের সেটিংস এ অনুমতি দিলে আপনার কনটাক্ট দেখা যাবে। নাম্বার লিখেও ইনভাইট করা যাবে।',
};
