import { Image, StyleSheet, View } from 'react-native';
import { COLOR_BORDER } from '#/components/basics/colors';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import type { LanguageCode } from '#/i18n/texts';
import { setLanguage } from '#/state/language';

/** The languages of the app. Their names are the same in both, so that everybody finds his own. */
export const languages = {
  bn: { name: 'Bangla', flag: require('../../../assets/flags/images/bd.png') },
  en: { name: 'English', flag: require('../../../assets/flags/images/us.png') },
};

/** A press changes every text of the app at once. */
export function LanguagePicker({ onSelect }: { onSelect?: () => void }) {
  async function select(code: LanguageCode) {
    await setLanguage(code);
    onSelect?.();
  }
  return (
    <View>
      {(['bn', 'en'] as const).map((code) => (
        <Touchable
          key={code}
          onPress={() => select(code)}
          style={[sharedStyles.padding, sharedStyles.flexRow, styles.row]}
        >
          <Text style={sharedStyles.mediumText}>{languages[code].name}</Text>
          <Image source={languages[code].flag} style={styles.flag} />
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 12, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: COLOR_BORDER },
  flag: { width: 26, height: 18, resizeMode: 'contain' },
});
