/*
 * Shows the address of the place picked on the map, and lets the user correct it in a bottom
 * sheet. It holds no copy of the address: what is typed goes out through onChange at once and
 * comes back in the address property. Its only own state is whether the sheet is open. The search
 * property decides between spinner, error line and plain address.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { PositiveButton } from '#/components/basics/Button';
import { CardOverMap } from '#/components/basics/CardOverMap';
import { COLOR_GRAY_100, COLOR_PRIMARY } from '#/components/basics/colors';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { noAddress } from '#/components/choices/AddressSummary';
import { TextField } from '#/components/fields/TextField';
import { TitledBottomSheet } from '#/components/page/TitledModal';
import { useTexts } from '#/i18n/texts';
import { goBack } from '#/navigation';
import type { AddressRecord } from '#/records/addresses';

interface Props {
  /**
   * The stored address with all changes so far laid over it.
   */
  address: AddressRecord;
  /** How the search for the address of the picked place stands. */
  search: 'idle' | 'pending' | 'success' | 'error';
  /**
   * Called with just the field that was edited. AddressForm looks for the FullAddress key to learn
   * that the address was typed by hand, so unchanged fields must not be sent along.
   */
  onChange: (change: { AddressTitle?: string; FullAddress?: string; Instructions?: string }) => void;
}

/** A card over the map with the address of the picked place; its pencil opens everything there is to correct. */
export function AddressDetailsSheet({ address, search, onChange }: Props) {
  const { t } = useTexts();
  const [isOpen, setOpen] = useState(false);
  // Serves both the Done button and dismissing the sheet. Neither saves or discards anything,
  // because the parent already has every change.
  const close = () => setOpen(false);
  // Used twice: as the heading of the sheet and as the label of the address field.
  const title = t('addressEdit:title');
  // An address that is there stays visible during a search. Without one the line is empty while
  // the search is pending, as the spinner speaks for it, and otherwise says that there is no
  // address. A failed search only adds a warning; the pencil still works, so the address can be
  // typed. The label is editable just for type 7, the type that a newly added address gets. City
  // and country are read-only, and onChange has no field for them.
  return (
    <CardOverMap style={styles.card}>
      <IconButton icon="arrow-left" label={t('add_service:back')} color={COLOR_PRIMARY} onPress={goBack} />
      <View style={sharedStyles.flex}>
        <Text
          // What one types there is not read out as well.
          role={isOpen ? undefined : 'status'}
          style={sharedStyles.mediumText}
        >
          {address.FullAddress || (search !== 'pending' && t(noAddress))}
        </Text>
        {search === 'error' && (
          <Text role="alert" style={sharedStyles.subText}>
            {t({
              en: 'This place could not be looked up. Check the address.',
              bn: 'এই জায়গার ঠিকানা খুঁজে পাওয়া যায়নি। ঠিকানাটি মিলিয়ে নিন।',
            })}
          </Text>
        )}
      </View>
      {search === 'pending' && <ActivityIndicator color={COLOR_PRIMARY} />}
      <IconButton icon="pencil" label={t('profile:edit')} disc={COLOR_GRAY_100} onPress={() => setOpen(true)} />
      <TitledBottomSheet
        light
        title={title}
        visibility={isOpen}
        onRequestClose={close}
        footer={<PositiveButton text={t('ui:done')} onPress={close} />}
      >
        <View style={styles.fields}>
          <TextField
            label={t({ en: 'Label', bn: 'লেবেল' })}
            editable={address.AddressTitleId === 7}
            value={address.AddressTitle}
            onChangeText={(AddressTitle) => onChange({ AddressTitle })}
          />
          <TextField
            multiline
            label={title}
            value={address.FullAddress}
            onChangeText={(FullAddress) => onChange({ FullAddress })}
          />
          <View style={styles.pair}>
            <View style={sharedStyles.flex}>
              <TextField editable={false} label={t({ en: 'City', bn: 'শহর' })} value={address.City} />
            </View>
            <View style={sharedStyles.flex}>
              <TextField editable={false} label={t('garage:country')} value={address.Country} />
            </View>
          </View>
          <TextField
            multiline
            label="Instructions"
            value={address.Instructions}
            onChangeText={(Instructions) => onChange({ Instructions })}
          />
        </View>
      </TitledBottomSheet>
    </CardOverMap>
  );
}

/**
 * The fields for city and country stand side by side in equal halves, as each is wrapped in a
 * flexing View.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', minHeight: 60, paddingVertical: CONTENT_SPACING / 2 },
  fields: { padding: CONTENT_SPACING, gap: CONTENT_SPACING },
  pair: { flexDirection: 'row', gap: CONTENT_SPACING },
});
