import { use, type ReactNode } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { Chevron } from '#/components/basics/Chevron';
import { Chip } from '#/components/basics/Chip';
import { COLOR_GRAY_100, COLOR_GRAY_400, COLOR_PRIMARY, COLOR_WHITE, COLOR_YELLOW } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { FieldError } from '#/components/fields/FieldFrame';
import { useMissing } from '#/components/fields/missing';
import { RedrawContext } from '#/device/map/redraw';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';

export type OptionValue = string | number;

/** One choice. Its texts stand in the language in use. */
export interface OptionItem<Value extends OptionValue = OptionValue> {
  value: Value;
  label: string;
  description?: string | null;
  /** A short word for it, such as what it saves. */
  badge?: string;
  /** A note that appears once the choice is made. */
  hint?: string | null;
  /** A small picture at the start of the row. */
  icon?: ImageSourcePropType;
  /** A larger one, drawn by whoever offers the choice. */
  picture?: ReactNode;
  /** The picture of a person, who stands beside it by name and phone. */
  imgUrl?: string | null;
  driverName?: string;
  phone?: string;
  /** It is shown, but can't be chosen. */
  isDisable?: boolean;
}

interface Single<Value> {
  multiple?: false;
  selected: OptionValue | null | undefined;
  onChange: (selected: NoInfer<Value>) => void;
}
interface Multiple<Value> {
  multiple: true;
  /** In the order in which they were picked. */
  selected: NoInfer<Value>[];
  onChange: (selected: NoInfer<Value>[]) => void;
}

export type Choice<Value extends OptionValue> = Single<Value> | Multiple<Value>;

export interface RowOptions<Value extends OptionValue> {
  /** A press leads on at once: nothing is ticked. */
  leads?: boolean;
  iconSize?: number;
  /** The choice that was asked for and is not granted yet. */
  pending?: Value | null;
  /** The price of one: a choice that stands for a number shows what it costs. */
  price?: number;
  /** What each of them costs besides. */
  extraCharge?: number;
  /** More to fill in under a chosen row. */
  subView?: (value: Value) => ReactNode;
}

type Props<Value extends OptionValue> = Choice<Value> &
  RowOptions<Value> & { data: OptionItem<Value>[]; disabled?: boolean; label?: string; required?: boolean };

/** A few choices, one under the other; the screen holds the selection. Long lists stand in a `SelectField`. */
export function OptionList<Value extends OptionValue>({ data, disabled, label, required, ...rest }: Props<Value>) {
  const { t } = useTexts();
  const missing = useMissing(required, rest.selected);
  if (!data.length) return <Text style={sharedStyles.subText}>{t('dynamic_form:not_found')}</Text>;
  return (
    <View
      role={rest.multiple || rest.leads ? 'group' : 'radiogroup'}
      aria-label={label}
      style={{ gap: CONTENT_SPACING / 2 }}
    >
      {data.map((item) => (
        <OptionRow key={item.value} item={item} disabled={disabled} {...rest} />
      ))}
      <FieldError text={missing} />
    </View>
  );
}

export const isSelected = <Value extends OptionValue>(choice: Choice<Value>, value: Value) =>
  choice.multiple ? choice.selected.includes(value) : choice.selected === value;

/** What a press on a row makes of the choice: one of several comes or goes, a single one takes the place of the last. */
function pick<Value extends OptionValue>(choice: Choice<Value>, value: Value) {
  if (!choice.multiple) return choice.onChange(value);
  const others = choice.selected.filter((one) => one !== value);
  choice.onChange(others.length < choice.selected.length ? others : [...others, value]);
}

type RowProps<Value extends OptionValue> = Choice<Value> &
  RowOptions<Value> & { item: OptionItem<Value>; disabled?: boolean };

export function OptionRow<Value extends OptionValue>(props: RowProps<Value>) {
  const { item, disabled, leads, iconSize = 28, pending, price, extraCharge = 0, subView, multiple } = props;
  const { value, label, description, badge, hint, icon, picture, imgUrl, driverName, phone, isDisable } = item;
  const checked = isSelected(props, value);
  const more = checked && subView?.(value);
  const note = checked && !!hint;
  const amount = price && typeof value === 'number' ? (price + extraCharge) * value : 0;
  return (
    <View>
      <Touchable
        role={leads ? 'button' : multiple ? 'checkbox' : 'radio'}
        aria-checked={leads ? undefined : checked}
        disabled={disabled || isDisable}
        onPress={() => pick(props, value)}
        style={[sharedStyles.row, sharedStyles.card, checked && sharedStyles.chosen, isDisable && sharedStyles.bgGray]}
      >
        {icon && <Image source={icon} style={[styles.icon, { width: iconSize, height: iconSize }]} />}
        {picture}
        <View style={sharedStyles.flex}>
          <Text style={[sharedStyles.mediumSemiBoldText, isDisable && sharedStyles.subText]}>
            {label}
            {!!amount && ` - ${taka(amount, '৳ ')}`}
            {pending === value && <Text style={sharedStyles.touchableText}> (Pending)</Text>}
          </Text>
          {!!description && <Text style={sharedStyles.subText}>{description}</Text>}
          {!!imgUrl && (
            <View style={styles.person}>
              <Avatar source={{ uri: imgUrl }} />
              <View style={sharedStyles.flex}>
                <Text>{driverName}</Text>
                <Text style={[sharedStyles.smallText, sharedStyles.subText]}>{phone}</Text>
              </View>
            </View>
          )}
        </View>
        {badge && <Chip text={badge} color={COLOR_YELLOW} />}
        {leads ? <Chevron /> : !isDisable && <Mark checked={checked} square={multiple} />}
      </Touchable>
      {(more || note) && (
        <View style={styles.below}>
          {more}
          {note && <Text style={sharedStyles.subText}>{hint}</Text>}
        </View>
      )}
    </View>
  );
}

function Mark({ checked, square }: { checked: boolean; square?: boolean }) {
  return (
    <View style={[styles.mark, square && { borderRadius: RADIUS.control }, checked && styles.markChecked]}>
      {checked && <Icon name="check" size={18} color={COLOR_WHITE} />}
    </View>
  );
}

/** The round picture of a person. */
export const Avatar = ({ source, size = 40 }: { source: ImageSourcePropType; size?: number }) => (
  <Image
    source={source}
    onLoad={use(RedrawContext)}
    style={{ width: size, height: size, borderRadius: RADIUS.round, backgroundColor: COLOR_GRAY_100 }}
  />
);

const styles = StyleSheet.create({
  icon: { resizeMode: 'contain' },
  person: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 4 },
  mark: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: COLOR_GRAY_400,
    borderRadius: RADIUS.round,
  },
  markChecked: { borderColor: COLOR_PRIMARY, backgroundColor: COLOR_PRIMARY },
  below: { gap: CONTENT_SPACING / 2, padding: CONTENT_SPACING },
});
