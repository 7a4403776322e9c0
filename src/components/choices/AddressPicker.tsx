/*
 * Lets the caller's address be picked from the served list or typed. The selected address lives
 * with the caller; kept here are only whether the sheet is open and which default was last handed
 * over. When the default arrives or its content changes, an effect passes it to `selectAddress`,
 * unless the user's own entry or a saved address is already there. A press on the card opens the
 * sheet, and a row in it closes the sheet, reports the choice and makes it the default.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMakeDefault } from '#/api/addresses';
import { useServedAddresses } from '#/api/customers';
import { COLOR_GRAY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Touchable } from '#/components/basics/Touchable';
import { FieldFrame } from '#/components/fields/FieldFrame';
import { useMissing } from '#/components/fields/missing';
import { TextField } from '#/components/fields/TextField';
import { Loaded } from '#/components/page/Loaded';
import { TitledBottomSheet } from '#/components/page/TitledModal';
import { useTexts } from '#/i18n/texts';
import type { AddressRecord } from '#/records/addresses';
import { AddressSummary } from './AddressSummary';

interface Props {
  /** Where nothing around it says what the address is for. */
  label?: string;
  required?: boolean;
  /** Staff who have named no customer mean themselves. */
  isOwn?: boolean;
  /** A saved address, a typed one, or a place from a map. */
  selectedAddress: Partial<AddressRecord> | null | undefined;
  /**
   * `isChosen` is true only for a press on a row of the sheet; the default filled in and typed
   * words come without it.
   */
  selectAddress: (address: Partial<AddressRecord>, isChosen?: boolean) => void;
}

/**
 * Where something is to be delivered or picked up: a saved address, at first the default one; a user without any types
 * his. Choosing another makes it the default.
 */
export function AddressPicker({ label, required, isOwn, selectedAddress, selectAddress }: Props) {
  const { t } = useTexts();
  const read = useServedAddresses(isOwn);
  const { list, defaultAddress } = read;
  const { send: makeDefault } = useMakeDefault();
  const [isOpen, setOpen] = useState(false);
  const { FullAddress, Latitude, Longitude } = selectedAddress ?? {};
  // Coordinates count even without a text, so a place from the map whose address is still being
  // looked up isn't replaced by the default.
  const isGiven = !!(FullAddress || Latitude);
  const missing = useMissing(required, FullAddress);
  /** The default as it was filled in. */
  const filled = useRef<AddressRecord>(null);
  const close = () => setOpen(false);

  // What was typed, chosen or found on a map stays, whatever the list says when it comes; so does a default that was.
  const handOver = useEffectEvent(() => {
    // Suppose address 5 was filled in and 9 becomes the default: 5 stays while the list still has
    // it, and gives way to 9 once it is gone. The last check compares objects, not Ids, so the
    // caller has to keep the very object it was handed; a copy counts as the user's own entry.
    const isSaved = list.some(({ Id }) => !!Id && Id === selectedAddress?.Id);
    if (!defaultAddress || isSaved || (isGiven && selectedAddress !== filled.current)) return;
    filled.current = defaultAddress;
    selectAddress(defaultAddress);
  });
  // Compared as a string, because a reload may bring an equal default as a new object, which alone
  // should not run the effect again.
  const known = JSON.stringify(defaultAddress);
  useEffect(() => handOver(), [known]);

  function choose(address: AddressRecord) {
    close();
    // The caller has the address at once, without waiting for `makeDefault`. If the list then
    // names it as the default, `handOver` finds its Id there and changes nothing.
    selectAddress(address, true);
    makeDefault(address);
  }

  // Typing keeps the coordinates but drops the Id and the title, so the words no longer pass for
  // the saved address they may have come from.
  const typed = (
    <TextField
      multiline
      required={required}
      label={label ?? t('addressEdit:title')}
      placeholder="Ex. House 1, Road 5, Uttara, Dhaka"
      value={FullAddress ?? ''}
      onChangeText={(typed) => selectAddress({ Latitude, Longitude, FullAddress: typed })}
    />
  );
  return (
    <Loaded slim from={read} without={typed} empty={typed}>
      {() =>
        list.length > 0 && (
          <FieldFrame label={label} required={required} error={missing}>
            <SelectedAddressCard
              address={(isGiven && selectedAddress) || defaultAddress || {}}
              onPress={() => setOpen(true)}
            />
            <TitledBottomSheet
              title={t({ en: 'Select Address', bn: 'ঠিকানা সিলেক্ট করুন' })}
              visibility={isOpen}
              onRequestClose={close}
            >
              <View role="radiogroup" style={styles.rows}>
                {list.map((address) => (
                  <AddressPickerRow
                    key={address.Id ?? 0}
                    address={address}
                    isSelected={address.Id === selectedAddress?.Id}
                    onPress={() => choose(address)}
                  />
                ))}
              </View>
            </TitledBottomSheet>
          </FieldFrame>
        )
      }
    </Loaded>
  );
}

function SelectedAddressCard({ address, onPress }: { address: Partial<AddressRecord>; onPress: () => void }) {
  return (
    <Touchable aria-haspopup="dialog" onPress={onPress} style={[sharedStyles.row, sharedStyles.card]}>
      <AddressSummary address={address} iconColor={COLOR_GRAY} />
      <Icon name="chevron-down" color={COLOR_GRAY} />
    </Touchable>
  );
}

/**
 * `isSelected` comes from comparing Ids, so a row is marked even if the caller holds another copy
 * of its address.
 */
interface RowProps {
  address: AddressRecord;
  isSelected: boolean;
  onPress: () => void;
}

const AddressPickerRow = ({ address, isSelected, onPress }: RowProps) => (
  <Touchable
    role="radio"
    aria-checked={isSelected}
    onPress={onPress}
    style={[sharedStyles.row, sharedStyles.card, isSelected && sharedStyles.chosen]}
  >
    <AddressSummary address={address} />
  </Touchable>
);

const styles = StyleSheet.create({
  rows: { padding: CONTENT_SPACING, gap: CONTENT_SPACING / 2 },
});
