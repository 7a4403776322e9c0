/*
 * Shows the order's note as a one-line field and opens a bottom sheet when that is pressed.
 * isSpecified picks between two modes: a note that can be edited, or the wizard's answers, laid
 * out by ServiceInfoView for reading only. The note belongs to the parent; only whether the sheet
 * is open is kept here.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PositiveButton } from '#/components/basics/Button';
import { CONTENT_SPACING } from '#/components/basics/styles';
import { PickField } from '#/components/fields/PickField';
import { TextField } from '#/components/fields/TextField';
import { TitledBottomSheet } from '#/components/page/TitledModal';
import { useTexts } from '#/i18n/texts';
import type { OrderScreenParams } from '#/navigation/params/services';
import { traitsOf } from '#/records/services';
import { ServiceInfoView } from './ServiceInfoView';

interface Props {
  params: OrderScreenParams;
  value: string;
  onChange: (note: string) => void;
}

/** What is to be done: in the customer's words, or as he has told the service's wizard. */
export function NoteField({ params, value, onChange }: Props) {
  const { t } = useTexts();
  const [isOpen, setOpen] = useState(false);
  // Closing neither saves nor undoes: onChange has already passed on what was typed, so the OK
  // button and dismissing the sheet come to the same.
  const close = () => setOpen(false);
  const label = t('order_service:problem');
  // Follows from the service and not from the information at hand, so the field says 'As
  // specified' even if the wizard left nothing. The value prop is not read then.
  const isSpecified = !!traitsOf(params.service.Id).isSpecified;
  // The field folds white space for display only: a note typed over two lines reads as one, while
  // the text field in the sheet keeps its line breaks.
  return (
    <>
      <PickField
        oneLine
        title={label}
        value={isSpecified ? 'As specified' : value.replace(/\s+/g, ' ').trim()}
        placeholder="Ex. I need..."
        icon={isSpecified ? 'information-outline' : 'pencil'}
        onPress={() => setOpen(true)}
      />
      <TitledBottomSheet
        title={isSpecified ? t('service:information') : label}
        visibility={isOpen}
        onRequestClose={close}
        footer={!isSpecified && <PositiveButton text={t('ui:ok')} onPress={close} />}
      >
        <View style={{ padding: CONTENT_SPACING, gap: CONTENT_SPACING }}>
          {isSpecified ? (
            <ServiceInfoView
              info={params.additionalServiceInformation}
              pageHeading={params.pageHeading}
              serviceId={params.service.Id}
            />
          ) : (
            <TextField
              hideLabel
              multiline
              autoFocus
              label={label}
              placeholder="Ex. I need..."
              value={value}
              onChangeText={onChange}
              style={{ minHeight: 150, textAlignVertical: 'top' }}
            />
          )}
        </View>
      </TitledBottomSheet>
    </>
  );
}
