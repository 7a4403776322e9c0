/*
 * Collects words to search or describe parts by. TagPicker offers the tags from the server as
 * chips that can be switched on and off, together with free keywords, and reports both through
 * onPick when its button is pressed. KeywordInput is the field for the free words; it keeps
 * neither the list nor the typed text but leaves both to its parent, which is why the part form
 * can use it as well.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { TextField } from '#/components/fields/TextField';
import { Loaded } from '#/components/page/Loaded';
import { useTexts } from '#/i18n/texts';
import { allKeywords, type PartsFilters } from '#/records/stock';

type Picked = Pick<PartsFilters, 'tags' | 'keywords'>;

/** The words that parts are tagged with, and others in the user's own words. */
export function TagPicker({ onPick }: { onPick: (picked: Picked) => void }) {
  const { t } = useTexts();
  const read = useRead(ApiEndpoints.GET_PARTS_TAGS, {});
  // Both lists share one state, and setting it replaces the whole object. Each change therefore
  // has to pass the other list along, or that one would be lost.
  const [{ tags, keywords }, setPicked] = useState<Picked>({ tags: [], keywords: [] });
  const [typed, setTyped] = useState('');
  // The added keywords together with the one still being typed. The button and onPick both use
  // this, so a single typed word is enough to enable the button and is also handed over.
  const words = allKeywords(keywords, typed);
  return (
    <View style={[sharedStyles.padding, { gap: CONTENT_SPACING }]}>
      <KeywordInput
        label={t('garage:search_keyword')}
        tags={keywords}
        setTag={(keywords) => setPicked({ tags, keywords })}
        typed={typed}
        onType={setTyped}
      />
      <Loaded slim from={read}>
        {({ TagListResult }) => (
          <View style={styles.chips}>
            {TagListResult?.map((tag) => {
              // Compared by Id and not as objects, since reading the tags again brings new objects
              // for the same tags.
              const isOn = tags.some(({ Id }) => Id === tag.Id);
              return (
                <Touchable
                  key={tag.Id}
                  aria-pressed={isOn}
                  onPress={() =>
                    setPicked({ tags: isOn ? tags.filter(({ Id }) => Id !== tag.Id) : [...tags, tag], keywords })
                  }
                  style={[styles.chip, sharedStyles.card, isOn && sharedStyles.chosen]}
                >
                  <Text>{tag.Name}</Text>
                </Touchable>
              );
            })}
          </View>
        )}
      </Loaded>
      <View style={sharedStyles.flexRow}>
        <PositiveButton
          text={t('garage:add_tags_btn')}
          disabled={!tags.length && !words.length}
          onPress={() => onPick({ tags, keywords: words })}
        />
      </View>
    </View>
  );
}

/**
 * The parent owns tags and typed and has to store what setTag and onType report; otherwise the
 * field wouldn't change.
 */
interface KeywordProps {
  label: string;
  tags: string[];
  /**
   * Receives the complete new list, both after adding and after removing.
   */
  setTag: (tags: string[]) => void;
  /** The next one. It counts although nobody has pressed the plus yet. */
  typed: string;
  onType: (text: string) => void;
}

/** Words that are added one by one; a press on one takes it out again. */
export function KeywordInput({ label, tags, setTag, typed, onType }: KeywordProps) {
  const { t } = useTexts();
  const [isEmpty, setEmpty] = useState(false);
  // Runs on the plus and on the keyboard's submit key.
  function add() {
    // Blanks alone count as nothing: "  " adds no keyword and turns the hint into an error.
    if (!typed.trim()) return setEmpty(true);
    setTag(allKeywords(tags, typed));
    // The typed text counts as a keyword by itself, so it must be emptied once it has moved into
    // the list.
    onType('');
  }
  const hint = t({ en: 'Enter keyword', bn: 'কিওয়ার্ড লিখুন' });
  // Removal goes by position, so of two equal words only the pressed one disappears: taking index
  // 1 out of oil, oil leaves one oil.
  return (
    <>
      <TextField
        label={label}
        placeholder={hint}
        value={typed}
        onChangeText={(text) => {
          // Typing takes the error away at once, before the next attempt to add.
          setEmpty(false);
          onType(text);
        }}
        onSubmitEditing={add}
        error={isEmpty ? hint : null}
        right={
          <IconButton
            icon="plus-circle-outline"
            color={COLOR_PRIMARY}
            label={t({ en: 'Add keywords', bn: 'কিওয়ার্ড যোগ করুন' })}
            onPress={add}
          />
        }
      />
      {tags.length > 0 && (
        <View style={styles.chips}>
          {tags.map((tag, index) => (
            <Touchable
              key={index}
              aria-label={t({ en: `Remove ${tag}`, bn: `${tag} রিমুভ করুন` })}
              onPress={() => setTag(tags.filter((_tag, at) => at !== index))}
              style={[styles.chip, sharedStyles.bgGray]}
            >
              <Text>{tag}</Text>
              <Icon name="close" size={16} />
            </Touchable>
          ))}
        </View>
      )}
    </>
  );
}

/**
 * The chip style is shared by the tags and the keywords; what sets them apart, such as the card or
 * the gray ground, is added where they are drawn.
 */
const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: CONTENT_SPACING / 2 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 44,
    paddingHorizontal: CONTENT_SPACING,
    borderRadius: RADIUS.round,
  },
});
