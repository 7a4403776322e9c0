import { useState } from 'react';
import { failureText, type Reading } from '#/api/calls';
import { PositiveButton } from '#/components/basics/Button';
import { PickField } from '#/components/fields/PickField';
import { Footer } from '#/components/page/Footer';
import { useTexts } from '#/i18n/texts';
import { isSelected, type Choice, type OptionItem, type OptionValue, type RowOptions } from './OptionList';
import { OptionSheet } from './OptionSheet';

type Props<Value extends OptionValue> = Choice<Value> &
  RowOptions<Value> & {
    title: string;
    /** Of the sheet, where it isn't the field's. */
    sheetTitle?: string;
    /** A word of help under the title. */
    note?: string;
    /** Shown while nothing is chosen. */
    label?: string;
    /** Of the button that closes the sheet of a multiple choice. */
    doneText?: string;
    /** What the field calls the choice, if not by its label. */
    shown?: string;
    data: OptionItem<Value>[];
    /** The read that brings the choices: a failed one can be asked again. */
    from?: Reading;
    /** The choice waits for something else. */
    isLoading?: boolean;
    disabled?: boolean;
    required?: boolean;
  };

/** A field that shows what was chosen, and opens a sheet to choose from. A single choice closes it. */
export function SelectField<Value extends OptionValue>(props: Props<Value>) {
  const { title, sheetTitle = title, note, label, shown, data, from, disabled, required } = props;
  const isUnread = from && from.data === undefined;
  const isLoading = props.isLoading || (isUnread && from.isFetching);
  const failed = isUnread && !!from.error;
  const { t } = useTexts();
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);
  const chosen = data.filter(({ value }) => isSelected(props, value)).map((item) => item.label);
  return (
    <>
      <PickField
        title={title}
        note={note}
        value={shown ?? chosen.join(', ')}
        placeholder={failed ? t('ui:tryAgain') : label || t('orders:select')}
        isLoading={isLoading}
        disabled={disabled}
        required={required}
        error={failed ? failureText(from.error) : null}
        icon={failed ? 'refresh' : undefined}
        onPress={() => (failed ? from.refetch() : setOpen(true))}
      />
      <OptionSheet
        {...props}
        title={sheetTitle}
        visibility={open}
        onRequestClose={close}
        footer={
          props.multiple && (
            <Footer>
              <PositiveButton text={props.doneText ?? t('ui:done')} onPress={close} />
            </Footer>
          )
        }
      />
    </>
  );
}
