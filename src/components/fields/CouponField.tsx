/*
 * A coupon field that holds no state: the typed code goes through `latinDigits` to the owner, and
 * comes back as `value`. Both the button and the keyboard's done key ask for the check, whose
 * progress and outcome arrive as props.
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
  value: string;
  onChange: (code: string) => void;
  /** Asks what the typed code takes off. */
  onCheck: () => void;
  isChecking: boolean;
  /**
   * Replaces the button with a tick. It stays for as long as the owner says so, whatever is typed
   * meanwhile.
   */
  isAccepted: boolean;
  /** Why the code doesn't hold. */
  refused?: string;
}

export function CouponField({ value, onChange, onCheck, isChecking, isAccepted, refused }: Props) {
  const { t } = useTexts();
  // The end of the field has three states: a tick when accepted, nothing while the code is empty,
  // and otherwise the button, which shows the running check.
  return (
    <TextField
      label={t('order_service:coupon')}
      placeholder="Ex. ABCD1234"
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
              label={t({ en: 'Check the coupon', bn: 'কুপন যাচাই করুন' })}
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
