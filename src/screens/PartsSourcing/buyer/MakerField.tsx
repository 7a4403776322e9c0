/*
 * A text field for the maker's name with a list of suggestions that opens while one types. Each
 * keystroke goes to the parent as a maker without an Id, comes back as value, and is matched
 * against makers by suggestedMakers. Pressing a suggestion hands over the catalogue's own entry
 * and closes the list.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { COLOR_BORDER, COLOR_GRAY_100 } from '#/components/basics/colors';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { TextField } from '#/components/fields/TextField';
import { useTexts } from '#/i18n/texts';
import type { NamedPart } from '#/records/parts';
import { suggestedMakers, type PartDraft } from './partDraft';

interface Props {
  value: PartDraft['maker'];
  /** Those that the catalogue knows. */
  makers: NamedPart[];
  onChange: (maker: PartDraft['maker']) => void;
}

/** Who makes the part: typed, with a list of those that the catalogue knows below. */
export function MakerField({ value, makers, onChange }: Props) {
  const { t } = useTexts();
  // Keeps the list shut until something is typed, so a name that is filled in already brings up no
  // suggestions.
  const [isTyping, setTyping] = useState(false);
  // An emptied field still counts as typing, and an empty name matches all makers, so the whole
  // list is offered then.
  const found = isTyping ? suggestedMakers(value.Name, makers) : [];
  return (
    <View>
      <TextField
        label={t('garage:manufacturer')}
        placeholder={t({ en: 'Example: Toyota', bn: 'যেমন: Toyota' })}
        autoCapitalize="none"
        autoCorrect={false}
        selectTextOnFocus
        value={value.Name}
        onChangeText={(Name) => {
          // The Id is dropped because it would belong to the maker chosen before, not to the new
          // text.
          onChange({ Id: null, Name });
          setTyping(true);
        }}
        onSubmitEditing={() => setTyping(false)}
      />
      {found.length > 0 && (
        <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" style={styles.list}>
          {found.map((maker, index) => (
            <Touchable
              key={maker.Id}
              onPress={() => {
                // Brings Id and Name together. Typing has to end here too, as the chosen name
                // would match itself and hold the list open.
                onChange(maker);
                setTyping(false);
              }}
              style={[styles.row, index % 2 === 1 && { backgroundColor: COLOR_GRAY_100 }]}
            >
              <Text style={sharedStyles.mediumText}>{maker.Name}</Text>
            </Touchable>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { maxHeight: 200, borderWidth: 1, borderColor: COLOR_BORDER, borderRadius: RADIUS.control },
  row: { minHeight: 44, justifyContent: 'center', paddingHorizontal: CONTENT_SPACING },
});
