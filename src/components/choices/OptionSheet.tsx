import { useState, type ReactNode } from 'react';
import { FlatList, View, type KeyboardTypeOptions } from 'react-native';
import { Gap } from '#/components/basics/Gap';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { SearchField } from '#/components/fields/SearchField';
import type { OverlayProps } from '#/components/page/Overlay';
import { TitledOverlay } from '#/components/page/TitledModal';
import { comparable } from '#/i18n/comparable';
import { useTexts } from '#/i18n/texts';
import { OptionRow, type Choice, type OptionItem, type OptionValue, type RowOptions } from './OptionList';

type Props<Value extends OptionValue> = Choice<Value> &
  RowOptions<Value> &
  OverlayProps & {
    title: string;
    data: OptionItem<Value>[];
    footer?: ReactNode;
    /** Takes what the user typed himself when none of the choices is it. */
    onType?: (text: string) => void;
    keyboardType?: KeyboardTypeOptions;
  };

/** From this many on, choices stand in a sheet and can be searched. */
export const SEARCHED_FROM = 12;
/** Of a row without a description, with the gap below it. */
const ROW_HEIGHT = 63;

/** Rows of this height each, so that a list can open far down. */
const getItemLayout = (_rows: unknown, index: number) => ({
  length: ROW_HEIGHT,
  offset: CONTENT_SPACING + ROW_HEIGHT * index,
  index,
});
const rowGap = <Gap size={CONTENT_SPACING / 2} />;
const isPlain = ({ description, icon, picture, imgUrl }: OptionItem) => !(description || icon || picture || imgUrl);

const named = <Value extends OptionValue>(data: OptionItem<Value>[], name: string) =>
  data.find(({ label }) => comparable(label) === comparable(name));

/**
 * Choices in a sheet, however many: a long list can be searched by any of its words, and opens where the choice is. A
 * single choice closes it.
 */
export function OptionSheet<Value extends OptionValue>(props: Props<Value>) {
  const { title, data, footer, onType, visibility, onRequestClose } = props;
  const [search, setSearch] = useState('');
  const close = () => {
    setSearch('');
    onRequestClose();
  };
  const takeTyped = () => {
    close();
    const typed = search.trim();
    if (typed) onType?.(named(data, typed)?.label ?? typed);
  };
  return (
    <TitledOverlay place="bottom" light title={title} visibility={visibility} onRequestClose={takeTyped}>
      <Options {...props} search={search} onSearch={setSearch} onRequestClose={close} onDone={takeTyped} />
      {footer}
    </TitledOverlay>
  );
}

interface Search {
  search: string;
  onSearch: (search: string) => void;
  /** Takes what was typed. */
  onDone: () => void;
}

function Options<Value extends OptionValue>({ search, onSearch, onDone, ...props }: Props<Value> & Search) {
  const { title, data, onType } = props;
  const { t } = useTexts();
  const isSearched = !!onType || data.length >= SEARCHED_FROM;
  const typed = search.trim();
  const rows: Choice<Value> & RowOptions<Value> = props.multiple
    ? props
    : {
        ...props,
        onChange(value) {
          props.onRequestClose();
          props.onChange(value);
        },
      };
  const opensAt =
    props.multiple || !data.every(isPlain) ? 0 : data.findIndex(({ value }) => value === props.selected) - 2;
  const wanted = comparable(typed);
  const found = data.filter(({ label, description }) => comparable(`${label} ${description ?? ''}`).includes(wanted));
  return (
    <>
      {isSearched && (
        <View style={sharedStyles.overList}>
          <SearchField
            label={onType ? title : t('search:title')}
            placeholder={onType ? t('ui:type') : t('search:title')}
            value={search}
            onChangeText={onSearch}
            returnKeyType={onType ? 'done' : 'search'}
            onSubmitEditing={onType && onDone}
            autoFocus={!data.length}
            keyboardType={props.keyboardType}
          />
        </View>
      )}
      <FlatList
        role={props.multiple ? 'group' : 'radiogroup'}
        aria-label={title}
        data={found}
        keyExtractor={({ value }) => String(value)}
        keyboardShouldPersistTaps="handled"
        {...(isSearched && !typed && opensAt > 0 && { getItemLayout, initialScrollIndex: opensAt })}
        renderItem={({ item }) => <OptionRow {...rows} item={item} />}
        ItemSeparatorComponent={rowGap}
        contentContainerStyle={sharedStyles.padding}
        ListHeaderComponent={
          onType && typed && !named(data, typed) ? (
            <>
              <OptionRow item={{ value: typed, label: typed }} selected={null} onChange={onDone} />
              {rowGap}
            </>
          ) : null
        }
        ListEmptyComponent={
          onType ? null : (
            <Text style={[sharedStyles.subText, sharedStyles.centeredText]}>{t('dynamic_form:not_found')}</Text>
          )
        }
        // The sheet stays as high as it was, whatever is found, with room for what was typed.
        style={{ flexShrink: 1, height: isSearched ? (data.length + 1) * ROW_HEIGHT : undefined }}
      />
    </>
  );
}
