import { useState } from 'react';
import { View } from 'react-native';
import { ApiEndpoints } from '#/api/endpoints';
import { useSend } from '#/api/useSend';
import { PositiveButton } from '#/components/basics/Button';
import { CONTENT_SPACING } from '#/components/basics/styles';
import { TextField } from '#/components/fields/TextField';
import { TitledModal } from '#/components/page/TitledModal';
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
  const [typed, setTyped] = useState('');
  const price = typed.trim();
  const { mutate, isPending } = useSend(ApiEndpoints.SAVE_SERVICE_PRICE, ['price', id]);
  const save = () =>
    mutate(
      { Price: price, ServiceId: id },
      {
        onSuccess() {
          setTyped('');
          onRequestClose();
        },
      },
    );
  return (
    <TitledModal title={t('service_detail:priceUpdate')} visibility={visibility} onRequestClose={onRequestClose}>
      <View style={{ padding: CONTENT_SPACING, gap: CONTENT_SPACING }}>
        <TextField
          autoFocus
          hideLabel
          label="Input new price"
          placeholder="Input new price"
          keyboardType="numeric"
          value={typed}
          onChangeText={setTyped}
        />
        <View style={{ flexDirection: 'row' }}>
          <PositiveButton
            text={t('alert:update')}
            disabled={!(Number(price) > 0)}
            isLoading={isPending}
            onPress={save}
          />
        </View>
      </View>
    </TitledModal>
  );
}
