/*
 * Asks for a new price in a modal and sends it for one service. The typed text is the only state:
 * it fills the field, decides whether the button can be pressed, and goes out as Price just as it
 * was typed. The callback handed to send empties the text and then asks the parent to close the
 * modal.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ApiEndpoints } from '#/api/endpoints';
import { useSend } from '#/api/useSend';
import { PositiveButton } from '#/components/basics/Button';
import { CONTENT_SPACING } from '#/components/basics/styles';
import { NumberField } from '#/components/fields/NumberField';
import { TitledModal } from '#/components/page/TitledModal';
import { typedNumber } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';

interface Props {
  /** The service's. */
  id: number;
  visibility: boolean;
  onRequestClose: () => void;
}

/** What the user's own garage asks for a service. It closes once that is saved. */
export function ServicePriceEditor({ id, visibility, onRequestClose }: Props) {
  const { t } = useTexts();
  // Kept as text, so a half-typed number stays in the field as it is. The button tests it with
  // !(... > 0) and not with <= 0, because that also holds for NaN.
  const [price, setPrice] = useState('');
  const { send, isSending } = useSend(ApiEndpoints.SAVE_SERVICE_PRICE, ['price', id], { mayRepeat: true });
  const save = () =>
    send({ Price: price, ServiceId: id }, () => {
      setPrice('');
      onRequestClose();
    });
  return (
    <TitledModal title={t('service_detail:priceUpdate')} visibility={visibility} onRequestClose={onRequestClose}>
      <View style={{ padding: CONTENT_SPACING, gap: CONTENT_SPACING }}>
        <NumberField
          autoFocus
          hideLabel
          label="Input new price"
          placeholder="Input new price"
          value={price}
          onChangeText={setPrice}
        />
        <View style={{ flexDirection: 'row' }}>
          <PositiveButton
            text={t('alert:update')}
            disabled={!(typedNumber(price) > 0)}
            isLoading={isSending}
            onPress={save}
          />
        </View>
      </View>
    </TitledModal>
  );
}
