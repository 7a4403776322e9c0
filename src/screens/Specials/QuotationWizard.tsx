import type { ComponentProps } from 'react';
import { useJobPrice } from '#/api/jobPrice';
import { useService } from '#/api/services';
import { useCashbackSteps } from '#/components/wizard/cashbackSteps';
import { useGaragesStep } from '#/components/wizard/garagesStep';
import { ServiceWizard } from '#/components/wizard/ServiceWizard';
import type { FormPrice } from '#/components/wizard/StepBar';
import { useTexts, type TextPair } from '#/i18n/texts';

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
export function QuotationWizard({ goal, imgURI, price, steps, order, params, ...wizard }: Props) {
  const { t } = useTexts();
  const { id, vehicle, garageInfo } = params;
  const { service } = useService(id);
  const garages = useGaragesStep(garageInfo, { ...wizard.form.answers, ...order, service });
  const asked = { ...wizard.form.answers, ...order, ...garages.order, asked: price.asked };
  const { cost } = useJobPrice(service, asked, price);
  const cashback = useCashbackSteps(service, cost?.price ?? 0);
  return (
    <ServiceWizard
      {...wizard}
      // Offers don't count here.
      params={{ id, vehicle, garageInfo }}
      price={price}
      intro={{
        desc: { en: ['Get the best quotation', goal.en], bn: ['সেরা কোটেশন বেছে নিন', goal.bn] },
        imgURI,
        emiText: t('service_detail:emi'),
        once: true,
      }}
      steps={{ ...steps, ...cashback.steps, garages: garages.step }}
      order={{ ...cashback.order, ...garages.order, ...order }}
    />
  );
}
