import { View } from 'react-native';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon, type IconName } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { useTexts, type AppText } from '#/i18n/texts';
import type { AddressRecord } from '#/records/addresses';

const icons: Record<number, IconName> = { 1: 'home', 2: 'briefcase' };

export const noAddress = { en: 'Address Not Available', bn: 'ঠিকানা নেই' };

/** The title of a saved address in the language in use. */
export function useAddressTitle() {
  const { isBn } = useTexts();
  return ({ AddressTitle, AdressTitle, AddressTitleInEnglish }: Partial<AddressRecord>) =>
    isBn ? AddressTitle || AdressTitle || 'ঠিকানা' : AddressTitleInEnglish || 'Other';
}

interface Props {
  address: Partial<AddressRecord>;
  /** Stands in for an address without a text. */
  missing?: AppText;
  iconColor?: string;
}

/** An address as every list shows it: the sign of its type, its title and its text. */
export function AddressSummary({ address, missing = noAddress, iconColor = COLOR_PRIMARY }: Props) {
  const { t } = useTexts();
  const titleOf = useAddressTitle();
  return (
    <View style={[sharedStyles.flexRow, sharedStyles.flex, { gap: CONTENT_SPACING }]}>
      <Icon name={icons[address.AddressTitleId ?? 0] ?? 'map-marker'} color={iconColor} />
      <View style={sharedStyles.flex}>
        <Text style={sharedStyles.mediumSemiBoldText}>{titleOf(address)}</Text>
        <Text style={sharedStyles.subText}>{address.FullAddress || t(missing)}</Text>
      </View>
    </View>
  );
}
