/*
 * Lays out short choices as tiles that wrap onto new lines and act as one radio group. The parent
 * holds the selection: a press reports the tile's value through `onChange`, and the tile looks
 * chosen once that value comes back as `selected`. When a required answer is missing, the error
 * takes the last line of the same wrapping container.
 */
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { COLOR_GRAY, COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon, type IconName } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { FieldError } from '#/components/fields/FieldFrame';
import { useMissing } from '#/components/fields/missing';

interface Tile<Value> {
  /**
   * Also the React key of the tile, so it must be unique within `data`.
   */
  value: Value;
  label: string;
  description?: string;
  /**
   * Changes the layout as well: beside an icon the text fills the remaining width, without one it
   * is centred.
   */
  icon?: IconName;
  /** Stands over the text. */
  picture?: ImageSourcePropType;
  /** It is shown, but can't be chosen. */
  isDisable?: boolean;
}

interface Props<Value> {
  label: string;
  data: Tile<Value>[];
  /**
   * Compared strictly, so the string '1' doesn't match the number 1. With null or undefined no
   * tile is checked.
   */
  selected: Value | null | undefined;
  /**
   * Called on a press of the checked tile too, with the same value; a press never clears the
   * choice.
   */
  onChange: (value: Value) => void;
  /** How many stand side by side. */
  columns?: 2 | 3;
  required?: boolean;
}

/** A few short choices side by side. */
export function OptionTiles<Value extends string | number>({ columns = 2, ...props }: Props<Value>) {
  const missing = useMissing(props.required, props.selected);
  // The basis sets how many tiles fit on a line, and `flexGrow` shares out what is left. Two of
  // 40% leave 20% for the gap and a third would need 120%; three of 30% leave 10%. A basis of 50%
  // would let the gap push the second tile down. Without a picture there is no `maxWidth`, so the
  // last of three tiles in two columns fills its line.
  return (
    <View role="radiogroup" aria-label={props.label} style={styles.tiles}>
      {props.data.map(({ value, label, description, icon, picture, isDisable }) => {
        // Drives the role state, the icon's colour and the card's style together, so that they
        // can't disagree.
        const checked = value === props.selected;
        return (
          <Touchable
            key={value}
            role="radio"
            aria-checked={checked}
            disabled={isDisable}
            onPress={() => props.onChange(value)}
            style={[
              sharedStyles.card,
              styles.tile,
              { flexBasis: columns === 3 ? '30%' : '40%' },
              // One that is left for the last row is no wider than those above.
              !!picture && { flexDirection: 'column', maxWidth: columns === 3 ? '32%' : '50%' },
              checked && sharedStyles.chosen,
              isDisable && sharedStyles.bgGray,
            ]}
          >
            {picture && <Image source={picture} style={styles.picture} />}
            {icon && <Icon name={icon} size={20} color={checked ? COLOR_PRIMARY : COLOR_GRAY} />}
            <View style={icon ? sharedStyles.flex : styles.text}>
              <Text
                style={[
                  sharedStyles.defaultSemiBoldText,
                  !icon && sharedStyles.centeredText,
                  isDisable && sharedStyles.subText,
                ]}
              >
                {label}
              </Text>
              {description && <Text style={[sharedStyles.smallText, sharedStyles.subText]}>{description}</Text>}
            </View>
          </Touchable>
        );
      })}
      {missing && (
        <View style={styles.missing}>
          <FieldError text={missing} />
        </View>
      )}
    </View>
  );
}

/**
 * `text` may shrink, so a long label wraps inside its tile.
 */
const styles = StyleSheet.create({
  text: { flexShrink: 1, alignItems: 'center' },
  picture: { width: 64, height: 40, resizeMode: 'contain' },
  /** On a line of its own, below the tiles. */
  missing: { flexBasis: '100%' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: CONTENT_SPACING / 2 },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    flexGrow: 1,
    gap: CONTENT_SPACING / 2,
    minHeight: 52,
    padding: CONTENT_SPACING / 2,
  },
});
