import { useState } from 'react';
import { View } from 'react-native';
import { sharedStyles } from '#/components/basics/styles';
import { OptionRow } from '#/components/choices/OptionList';
import { PickField } from '#/components/fields/PickField';
import { TextField } from '#/components/fields/TextField';
import { LoadedList } from '#/components/lists/LoadedList';
import { Notice } from '#/components/page/Notice';
import { TitledOverlay } from '#/components/page/TitledModal';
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
export function CataloguePicker({ title, value, placeholder, required, disabled, ...picker }: Props) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <PickField
        title={title}
        value={value}
        placeholder={placeholder}
        required={required}
        disabled={disabled}
        icon="magnify"
        onPress={() => setOpen(true)}
      />
      <TitledOverlay place="bottom" light title={title} visibility={isOpen} onRequestClose={close}>
        <Rows title={title} value={value} onClose={close} {...picker} />
      </TitledOverlay>
    </>
  );
}

type RowsProps = Pick<Props, 'field' | 'title' | 'value' | 'chosen' | 'onPick' | 'onType'> & { onClose: () => void };

function Rows({ field, title, value, chosen, onPick, onType, onClose }: RowsProps) {
  const { t } = useTexts();
  const [text, setText] = useState(value);
  const [asked, ask] = useState(value);
  if (useSettled(text) && asked !== text) ask(text);
  const pages = useCatalogue(field, asked, chosen);
  const typed = text.trim();
  function take(row?: CatalogueRow) {
    onClose();
    if (row) onPick(row);
    else if (typed) onType(typed);
  }
  return (
    <View style={{ height: 420, flexShrink: 1 }}>
      <View style={sharedStyles.paddingHorizontal}>
        <TextField
          hideLabel
          autoFocus
          selectTextOnFocus
          autoCorrect={false}
          label={title}
          placeholder={t('ui:type')}
          value={text}
          onChangeText={setText}
          onSubmitEditing={() => take()}
        />
      </View>
      <LoadedList
        from={pages}
        rows={pages.rows}
        keyOf={({ Id }) => Id}
        empty={<Notice text={t('dynamic_form:not_found')} />}
        header={typed ? <Choice label={typed} onPress={() => take()} /> : undefined}
      >
        {(row) => <Choice label={row.label} onPress={() => take(row)} />}
      </LoadedList>
    </View>
  );
}

const Choice = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <OptionRow item={{ value: label, label }} selected={null} onChange={onPress} />
);
