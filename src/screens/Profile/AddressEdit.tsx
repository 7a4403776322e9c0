/*
 * Lists the user's saved addresses together with the address types still to be filled, and leads
 * to the form for each. Saved addresses and types are two reads, merged into one array of rows. A
 * row can be opened for editing or, once it has an address, made the default. Editing happens on
 * the addressForm screen, which gets the whole record by navigation; making a default is sent from
 * here, with a layer over the page meanwhile.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useMakeDefault, useSavedAddresses } from '#/api/addresses';
import { together, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { AddButton } from '#/components/basics/AddButton';
import { COLOR_BORDER, COLOR_GRAY_100, COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { IconButton } from '#/components/basics/IconButton';
import { BusyLayer } from '#/components/basics/Loader';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { AddressSummary, useAddressTitle } from '#/components/choices/AddressSummary';
import { Loaded } from '#/components/page/Loaded';
import { useTexts } from '#/i18n/texts';
import { navigate, useParams } from '#/navigation';
import type { AddressRecord } from '#/records/addresses';
import { addressWithTypes } from '#/records/savedAddresses';
import { showToast } from '#/state/toast';

const notAvailable = { en: 'Address Not Available', bn: 'Address Not Available' };
/**
 * What "Add New" hands to the form. Having no Id, it is saved as a new address; having no
 * coordinates, it starts at the user's location; and type 7 leaves its label editable.
 */
const newAddress: AddressRecord = { AddressTitleId: 7, AddressTitle: 'অন্যান্য', AddressTitleInEnglish: 'Others' };

/** The saved addresses, and a place for each type that has none yet. */
export default function AddressEdit() {
  const { t } = useTexts();
  const { fromProfile } = useParams('addressEdit');
  // The rest, saved, carries the state of the read that Loaded needs below.
  const { list, defaultAddress, ...saved } = useSavedAddresses();
  const types = useRead(ApiEndpoints.GET_ADDRESS_TYPE, {}, { kept: true });
  // Until the types are there, an empty list stands in for them, so saved addresses needn't wait.
  const rows = addressWithTypes(list, types.data?.UserAddressTitles ?? []);
  const save = useMakeDefault();
  // fromProfile is passed on because the form decides by it where to return after saving: to the
  // profile if it is set, otherwise to this list.
  const edit = (info: AddressRecord) => navigate('addressForm', { info, fromProfile });
  const makeDefault = (address: AddressRecord) =>
    save.send(address, () =>
      showToast(t({ en: 'Saved as default address', bn: 'ডিফল্ট ঠিকানা হিসেবে সেভ হয়েছে' }), 'success'),
    );

  // The state of both reads is combined, but data is taken from the saved addresses alone. Rows
  // without an Id are keyed by their type, as in "type 3". The default is found by identity, so
  // addressWithTypes has to pass on the very objects of the list; a copy would not be marked. "Add
  // New" appears once something is saved; before that the rows of the types are the way in.
  return (
    <View style={sharedStyles.flex}>
      {/* The places for further ones can follow, or be missing. */}
      <Loaded from={{ ...together(saved, types), data: saved.data }}>
        {() => (
          <ScrollView>
            {rows.map((address) => (
              <SavedAddressRow
                key={address.Id ?? `type ${address.AddressTitleId}`}
                address={address}
                isDefault={address === defaultAddress}
                onEdit={() => edit(address)}
                onDefault={() => makeDefault(address)}
              />
            ))}
            {list.length > 0 && (
              <View style={styles.add}>
                <AddButton text={t({ en: 'Add New', bn: 'যোগ করুন' })} onPress={() => edit(newAddress)} />
              </View>
            )}
          </ScrollView>
        )}
      </Loaded>
      {save.isSending && <BusyLayer />}
    </View>
  );
}

interface RowProps {
  address: AddressRecord;
  /**
   * True for the row whose record is the default address itself.
   */
  isDefault: boolean;
  onEdit: () => void;
  onDefault: () => void;
}

function SavedAddressRow({ address, isDefault, onEdit, onDefault }: RowProps) {
  const { t } = useTexts();
  // The hook returns a function, which is called at once for this address. The title goes into the
  // labels of the buttons, which would otherwise sound the same in every row.
  const title = useAddressTitle()(address);
  // A row without an address offers just the pencil, since there is nothing yet to make the
  // default. The check is a radio button to assistive technology, as it marks one choice among the
  // rows.
  return (
    <View role="group" aria-label={title} style={styles.row}>
      <AddressSummary address={address} missing={notAvailable} />
      {!!address.FullAddress && (
        <IconButton
          role="radio"
          aria-checked={isDefault}
          icon="check"
          label={`${t({ en: 'Default address', bn: 'ডিফল্ট ঠিকানা' })}: ${title}`}
          color={isDefault ? COLOR_WHITE : undefined}
          disc={isDefault ? COLOR_PRIMARY : COLOR_GRAY_100}
          onPress={onDefault}
        />
      )}
      <IconButton icon="pencil" label={`${t('profile:edit')}: ${title}`} disc={COLOR_GRAY_100} onPress={onEdit} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: CONTENT_SPACING / 2,
    padding: CONTENT_SPACING,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_BORDER,
  },
  add: { margin: 2 * CONTENT_SPACING },
});
