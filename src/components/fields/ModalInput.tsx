import { useState } from 'react';
import type { KeyboardTypeOptions } from 'react-native';
import { OptionSheet } from '#/components/choices/OptionSheet';
import { useTexts } from '#/i18n/texts';
import { PickField } from './PickField';

export interface ModalInputProps {
  title: string;
  value: string;
  onChange: (value: string) => void;
  suggestions: string[];
  /** In place of the invitation to type. */
  placeholder?: string;
  required?: boolean;
  keyboardType?: KeyboardTypeOptions;
}

/** A text that is usually one of the suggested ones, but may be any other: it is picked or typed. */
export function ModalInput({ title, value, onChange, suggestions, keyboardType, ...field }: ModalInputProps) {
  const { t } = useTexts();
  const [isOpen, setOpen] = useState(false);
  const texts = !value || suggestions.includes(value) ? suggestions : [value, ...suggestions];
  return (
    <>
      <PickField placeholder={t('ui:type')} {...field} title={title} value={value} onPress={() => setOpen(true)} />
      <OptionSheet
        title={title}
        data={texts.map((text) => ({ value: text, label: text }))}
        selected={value}
        onChange={onChange}
        onType={onChange}
        keyboardType={keyboardType}
        visibility={isOpen}
        onRequestClose={() => setOpen(false)}
      />
    </>
  );
}
