import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSend } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useSavedAddresses } from '#/api/lists';
import { COLOR_GRAY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { Loader } from '#/components/basics/Loader';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Touchable } from '#/components/basics/Touchable';
import { TextField } from '#/components/fields/TextField';
import { TitledBottomSheet } from '#/components/page/TitledModal';
import { useTexts } from '#/i18n/texts';
import type { AddressRecord } from '#/records/addresses';
import { asDefault } from '#/records/savedAddresses';
import { AddressSummary } from './AddressSummary';

interface Props {
  /** A saved address, or merely the text of one that was typed. */
  selectedAddress: Partial<AddressRecord> | null | undefined;
  selectAddress: (address: Partial<AddressRecord>) => void;
}

/**
 * Where something is to be delivered or picked up: a saved address, at first the default one; a user without any types
 * his. Choosing another makes it the default.
 */
export function AddressPicker({ selectedAddress, selectAddress }: Props) {
  const { t } = useTexts();
  const { list, defaultAddress, isLoading } = useSavedAddresses();
  const { mutate: save } = useSend(ApiEndpoints.SAVE_ADDRESS, [ApiEndpoints.GET_ADDRESS_LIST]);
  const [open, setOpen] = useState(false);
  const [chosen, setChosen] = useState<number>();
  const close = () => setOpen(false);

  const handOver = useEffectEvent(() => {
    // Of two quick choices the first may be the last to be saved; the user's own word counts.
    if (defaultAddress && (!chosen || chosen === defaultAddress.Id)) selectAddress(defaultAddress);
  });
  const known = JSON.stringify(defaultAddress);
  useEffect(() => handOver(), [known]);

  function choose(address: AddressRecord) {
    close();
    setChosen(address.Id);
    selectAddress(address);
    save(asDefault(address));
  }

  if (isLoading && !defaultAddress) return <Loader />;
  if (!list.length) {
    return (
      <TextField
        multiline
        label={t({ en: 'Address', bn: 'ঠিকানা' })}
        placeholder="Ex. House 1, Road 5, Uttara, Dhaka"
        value={selectedAddress?.FullAddress ?? ''}
        onChangeText={(FullAddress) => selectAddress({ FullAddress })}
      />
    );
  }
  return (
    <View>
      <SelectedAddressCard
        address={selectedAddress?.FullAddress ? selectedAddress : (defaultAddress ?? {})}
        onPress={() => setOpen(true)}
      />
      <TitledBottomSheet
        title={t({ en: 'Select Address', bn: 'ঠিকানা সিলেক্ট করুন' })}
        visibility={open}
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
    </View>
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
