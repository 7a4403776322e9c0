import { Image, StyleSheet, View } from 'react-native';
import { taka } from '#/i18n/numbers';
import { Chip } from './Chip';
import { storeImage } from './images';
import { Text } from './Text';

/** The sign of cashback. */
export const CashbackIcon = ({ size }: { size: number }) => (
  <Image source={{ uri: storeImage('images/icons/servicepack.png') }} style={{ width: size, height: size }} />
);

/** What of a price comes back as credit. A text may stand before the amount. */
export const CashbackPill = ({ amount, text }: { amount: number; text?: string }) => (
  <View style={styles.row}>
    <CashbackIcon size={16} />
    {text && <Text>{text}</Text>}
    <Chip text={taka(amount)} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
