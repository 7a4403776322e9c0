import { TextField, type TextFieldProps } from '#/components/fields/TextField';
import { useTexts } from '#/i18n/texts';
import { typedPhone } from './answers';

interface Props extends Pick<TextFieldProps, 'value' | 'error' | 'editable' | 'right'> {
  onChange?: (phone: string) => void;
}

export function PhoneField({ onChange, ...field }: Props) {
  const { t } = useTexts();
  return (
    <TextField
      required
      label={t('add_service:driver_phone_label')}
      placeholder="Ex. 01XXXXXXXXX"
      keyboardType="phone-pad"
      maxLength={14}
      onChangeText={(text) => onChange?.(typedPhone(text))}
      {...field}
    />
  );
}
