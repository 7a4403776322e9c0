/*
 * Draws a form field that opens a searchable list from the catalogue and reports either a row or
 * free text. What is being typed is held apart from what was last asked for, which catches up once
 * the typing has settled. A tap on a row reports that row. Submitting, closing the overlay and
 * tapping the typed text share another path, which prefers a row of the same name and otherwise
 * reports the text itself.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { sharedStyles } from '#/components/basics/styles';
import { OptionRow } from '#/components/choices/OptionList';
import { PickField } from '#/components/fields/PickField';
import { TextField } from '#/components/fields/TextField';
import { LoadedList } from '#/components/lists/LoadedList';
import { Notice } from '#/components/page/Notice';
import { TitledOverlay } from '#/components/page/TitledModal';
import { comparable } from '#/i18n/comparable';
import { useTexts } from '#/i18n/texts';
import { useSettled } from '#/state/form';
import { useCatalogue, type CatalogueField, type CatalogueRow, type Chosen } from './catalogue';

interface Props {
  field: CatalogueField;
  title: string;
  placeholder: string;
  value: string;
  chosen: Chosen;
  required?: boolean;
  /** Verified by the catalogue's keepers. */
  disabled?: boolean;
  onPick: (row: CatalogueRow) => void;
  /** What the catalogue doesn't know is taken as it was typed. */
  onType: (text: string) => void;
}

/** A field that is filled from the catalogue, or with what was typed. */
export function CataloguePicker({ field, title, value, chosen, placeholder, required, disabled, ...props }: Props) {
  const { t } = useTexts();
  const [isOpen, setOpen] = useState(false);
  const [text, setText] = useState(value);
  const [asked, ask] = useState(value);
  // Sets state while rendering, which React allows for a component's own state. The comparison
  // ends it: in the next render both texts are equal.
  if (useSettled(text) && asked !== text) ask(text);
  const pages = useCatalogue(field, asked, chosen, isOpen);
  const typed = text.trim();
  // Whoever types a name in full means the one that the catalogue has.
  const known = pages.rows.find(({ label }) => comparable(label) === comparable(typed));

  // Both texts start again from the form's value, so nothing is left of an earlier search, and a
  // value changed from outside is taken up.
  function open() {
    setText(value);
    ask(value);
    setOpen(true);
  }
  function pick(row: CatalogueRow) {
    setOpen(false);
    props.onPick(row);
  }
  function takeTyped() {
    setOpen(false);
    // Closing counts as taking the text, so an unchanged one must report nothing. A required field
    // keeps its old value when emptied; an optional one goes on with the empty text, which is how
    // it can be cleared.
    if (typed === value || (required && !typed)) return;
    if (known) props.onPick(known);
    else props.onType(typed);
  }
  return (
    <>
      <PickField
        title={title}
        value={value}
        placeholder={placeholder}
        required={required}
        disabled={disabled}
        icon="magnify"
        onPress={open}
      />
      <TitledOverlay place="bottom" light title={title} visibility={isOpen} onRequestClose={takeTyped}>
        <View style={{ height: 420, flexShrink: 1 }}>
          <View style={sharedStyles.overList}>
            <TextField
              hideLabel
              autoFocus
              selectTextOnFocus
              autoCorrect={false}
              label={title}
              placeholder={t('ui:type')}
              value={text}
              onChangeText={setText}
              onSubmitEditing={takeTyped}
            />
          </View>
          <LoadedList
            from={pages}
            rows={pages.rows}
            keyOf={({ Id }) => Id}
            empty={!typed && <Notice text={t('dynamic_form:not_found')} />}
            header={typed && !known ? <Choice label={typed} onPress={takeTyped} /> : undefined}
          >
            {(row) => <Choice label={row.label} onPress={() => pick(row)} />}
          </LoadedList>
        </View>
      </TitledOverlay>
    </>
  );
}

const Choice = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <OptionRow item={{ value: label, label }} selected={null} onChange={onPress} />
);
