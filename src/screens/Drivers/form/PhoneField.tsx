/*
 * Asks for the driver's phone, with a look-up beside it for customers and as a plain field for
 * others. Both share one set of properties, so they differ only in the look-up and its note about
 * an unknown number.
 */
import { View } from 'react-native';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { LookupField } from '#/components/fields/LookupField';
import { TextField, type TextFieldProps } from '#/components/fields/TextField';
import { useTexts } from '#/i18n/texts';
import { isPhone } from '#/records/phone';
import { isCustomer } from '#/records/roles';
import { useUserIs } from '#/state/session';
import { typedPhone } from './answers';
import type { LookUp } from './useLookUp';

interface Props extends Pick<TextFieldProps, 'error' | 'editable'> {
  value: string;
  onChange: (phone: string) => void;
  /** Fills in what is known of whoever has the phone. It is there for owners. */
  lookUp: Omit<LookUp, 'start'> & { isFound: boolean; start: () => void };
}

export function PhoneField({ onChange, lookUp, error, ...props }: Props) {
  const { t } = useTexts();
  const forCustomer = useUserIs(isCustomer);
  // The caller's properties come last and win over the defaults set here.
  const field: TextFieldProps = {
    required: true,
    label: t('add_service:driver_phone_label'),
    placeholder: 'Ex. 01XXXXXXXXX',
    keyboardType: 'phone-pad',
    // The form gets the tidied phone and hands it back as value. Text that doesn't come to an
    // 11-digit number is cut at 14 characters, the length of one with +880.
    onChangeText: (text) => onChange(typedPhone(text)),
    error: error ?? lookUp.error,
    ...props,
  };
  // The form's own error still comes first here, and the look-up's shows only when that is null or
  // missing.
  if (!forCustomer) return <TextField {...field} />;
  return (
    <View style={{ gap: 4 }}>
      <LookupField
        {...field}
        isReady={isPhone(props.value)}
        isFound={lookUp.isFound}
        isLookingUp={lookUp.isLookingUp}
        onLookUp={lookUp.start}
      />
      {lookUp.isUnknown && (
        <Text role="status" style={sharedStyles.subText}>
          {t({
            en: 'This number is new to us: please fill in the rest',
            bn: 'নাম্বারটি আমাদের কাছে নতুন: বাকি তথ্য দিন',
          })}
        </Text>
      )}
    </View>
  );
}
