/*
 * Asks for one typed filter in a sheet at the bottom. The typed text stays local until it is
 * confirmed by button or keyboard; then the trimmed text goes to `onChange` and the sheet asks to
 * be closed. Cancelling closes it and reports nothing.
 */
import { useState } from 'react';
import { View, type KeyboardTypeOptions } from 'react-native';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { sharedStyles } from '#/components/basics/styles';
import { TextField } from '#/components/fields/TextField';
import { Footer } from '#/components/page/Footer';
import type { OverlayProps } from '#/components/page/Overlay';
import { TitledOverlay } from '#/components/page/TitledModal';
import { useTexts } from '#/i18n/texts';

/**
 * The overlay's own props steer the sheet, and the remaining ones are passed on to the content.
 */
interface Props extends Omit<OverlayProps, 'children'> {
  title: string;
  placeholder: string;
  value: string | null;
  keyboardType: KeyboardTypeOptions;
  onChange: (value: string) => void;
}

/** A filter that is typed. */
export const TextFilterSheet = ({ title, visibility, onRequestClose, ...field }: Props) => (
  <TitledOverlay place="bottom" light title={title} visibility={visibility} onRequestClose={onRequestClose}>
    <Content title={title} onClose={onRequestClose} {...field} />
  </TitledOverlay>
);

/** It begins with the filter as it stands each time the sheet opens. */
function Content({
  title,
  value,
  onChange,
  onClose,
  ...input
}: Omit<Props, keyof OverlayProps> & { onClose: () => void }) {
  const { t } = useTexts();
  // `value` is read only when the content mounts. A later change of the filter does not overwrite
  // what is being typed.
  const [typed, setTyped] = useState(value ?? '');
  // Spaces around the text do not count: " 67859 " becomes "67859", and spaces alone become
  // nothing.
  const text = typed.trim();
  // The keyboard can submit although the button is disabled, hence the check here too. An empty
  // text is never reported, so this sheet sets or replaces a filter but does not remove it.
  function done() {
    if (!text) return;
    onChange(text);
    onClose();
  }
  return (
    <>
      <View style={sharedStyles.padding}>
        <TextField
          hideLabel
          label={title}
          value={typed}
          onChangeText={setTyped}
          autoFocus
          onSubmitEditing={done}
          // As long as there is nothing to filter by, the keyboard stays.
          blurOnSubmit={!!text}
          {...input}
        />
      </View>
      <Footer>
        <NeutralButton text={t('alert:cancel')} onPress={onClose} />
        <PositiveButton text={t('orders:filter')} disabled={!text} onPress={done} />
      </Footer>
    </>
  );
}
