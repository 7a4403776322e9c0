import { NumberField } from '#/components/fields/NumberField';
import { TextField } from '#/components/fields/TextField';
import { useTexts } from '#/i18n/texts';
import type { Form } from '#/state/form';
import type { OrderAnswers } from './orderRequest';

interface Props extends Form<OrderAnswers> {
  /** The customer has agreed to it. */
  isPriceFixed: boolean;
}

/** What staff say of a customer's order: his name, and what they ask for it. */
export function StaffFields({ answers, answer, isPriceFixed }: Props) {
  const { t } = useTexts();
  return (
    <>
      <TextField
        label={t('order_service:name')}
        placeholder={t({ en: 'Ex. Rahim Uddin', bn: 'যেমন: রহিম উদ্দিন' })}
        value={answers.customerName}
        onChangeText={(customerName) => answer({ customerName })}
      />
      {!isPriceFixed && (
        <NumberField
          whole
          label={t('order_service:totalPrice')}
          placeholder="Ex. 3000"
          value={answers.price}
          onChangeText={(price) => answer({ price })}
        />
      )}
    </>
  );
}
