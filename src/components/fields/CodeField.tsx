/*
 * A text field for a code with a check at its end, and a version of it worded for coupons. Typed
 * text passes through `latinDigits` to the owner, who keeps the code, runs the check and passes
 * back its state. The end of the field shows a tick once accepted, otherwise a button as soon as
 * something is typed.
 */
import { View } from 'react-native';
import { COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING } from '#/components/basics/styles';
import { TextField } from '#/components/fields/TextField';
import { latinDigits } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';

interface Props {
  label: string;
  placeholder: string;
  /** What the button does, in words. */
  check: string;
  value: string;
  /**
   * `onCheck` carries no code, so the owner checks the one it stored from here.
   */
  onChange: (code: string) => void;
  /** Asks whether the typed code holds. */
  onCheck: () => void;
  isChecking: boolean;
  /**
   * Takes precedence over the button. Nothing here resets it when the code is edited; that is up
   * to the owner.
   */
  isAccepted: boolean;
  /** Why the code doesn't hold. */
  refused?: string;
}

/** A code that is checked before it counts. */
export function CodeField({ check, value, onChange, onCheck, isChecking, isAccepted, refused, ...field }: Props) {
  // `field` is spread first, so the settings after it win. The keyboard's done key calls `onCheck`
  // directly, also while the field is empty and no button shows.
  return (
    <TextField
      {...field}
      autoCapitalize="characters"
      autoCorrect={false}
      returnKeyType="done"
      value={value}
      onChangeText={(code) => onChange(latinDigits(code))}
      onSubmitEditing={onCheck}
      error={refused}
      right={
        isAccepted ? (
          <View style={{ paddingHorizontal: CONTENT_SPACING }}>
            <Icon name="check" color={COLOR_PRIMARY} />
          </View>
        ) : (
          !!value && (
            <IconButton
              icon="plus"
              label={check}
              disc={COLOR_PRIMARY}
              color={COLOR_WHITE}
              isLoading={isChecking}
              onPress={onCheck}
            />
          )
        )
      }
    />
  );
}

/** The same for what takes something off a price. */
export function CouponField(field: Omit<Props, 'label' | 'placeholder' | 'check'>) {
  const { t } = useTexts();
  return (
    <CodeField
      label={t('order_service:coupon')}
      placeholder="Ex. ABCD1234"
      check={t({ en: 'Check the coupon', bn: 'কুপন যাচাই করুন' })}
      {...field}
    />
  );
}
