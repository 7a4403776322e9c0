import { useState, type ComponentProps } from 'react';
import { useService } from '#/api/services';
import { GarageMultiSelect } from '#/components/choices/GarageMultiSelect';
import { useCashbackSteps } from '#/components/wizard/cashbackSteps';
import { ServiceWizard } from '#/components/wizard/ServiceWizard';
import type { FormPrice } from '#/components/wizard/StepBar';
import { useTexts, type TextPair } from '#/i18n/texts';
import type { ChosenGarage } from '#/records/garages';

interface Props extends Omit<ComponentProps<typeof ServiceWizard>, 'intro' | 'price'> {
  /** What the quotation is for. */
  goal: TextPair;
  imgURI: string;
  price: FormPrice;
}

/**
 * Large works: after their own questions the customer chooses how long he can wait for a lower price, and which garages
 * are to send a quotation.
 */
export function QuotationWizard({ goal, imgURI, price, steps, order, ...wizard }: Props) {
  const { t } = useTexts();
  const { service } = useService(wizard.params.id);
  const cashback = useCashbackSteps(service, price.total ?? 0);
  const [garages, setGarages] = useState<ChosenGarage[]>([]);
  return (
    <ServiceWizard
      {...wizard}
      price={{ ...price, total: price.total && cashback.pays, before: price.total }}
      intro={{
        desc: { en: ['Get the best quotation', goal.en], bn: ['সেরা কোটেশন বেছে নিন', goal.bn] },
        imgURI,
        emiText: t({ en: 'EMI payment facility', bn: 'ই এম আই পেমেন্ট সুবিধা' }),
        once: true,
      }}
      steps={{
        ...steps,
        ...cashback.steps,
        garages: { body: (goOn) => <GarageMultiSelect chosen={garages} onChange={setGarages} onSkip={goOn} /> },
      }}
      order={(service) => ({
        ...cashback.order,
        providerList: garages.map(({ value }) => value),
        // Each of several garages names its own price.
        ...(garages.length > 1 && { preSetteledCustomerPrice: 0 }),
        ...order?.(service),
      })}
    />
  );
}
