import type { ReactNode } from 'react';
import { useRead } from '#/api/calls';
import type { Endpoint } from '#/api/endpoints';
import { usePrices, type PricePart } from '#/api/prices';
import { Heading } from '#/components/basics/Heading';
import { Loaded } from '#/components/page/Loaded';
import type { FormStep } from '#/components/wizard/StepForm';
import { useTexts } from '#/i18n/texts';

/** What a vehicle's papers cost: as a price, and as the step on which it is explained. */
export function useFees<Sent extends object, Fees extends object>(
  endpoint: Endpoint<Sent, Fees>,
  question: Sent,
  /** All that the fees depend on is known. */
  when: boolean,
  /** What of them is wanted. */
  parts: PricePart[],
) {
  const { t } = useTexts();
  // One call: all of them ask the same.
  const read = useRead(endpoint, question, { when });
  const fees = read.data;
  const { is, ...price } = usePrices(Object.fromEntries(parts.map((part, index) => [index, when && part])));
  const isFailed = is === 'failed';

  const explain = (title: string, bill: (fees: Fees) => ReactNode): FormStep => ({
    hold: !fees && t({ en: 'The fees are not known yet', bn: 'ফি এখনও জানা যায়নি' }),
    body: (
      <>
        <Heading>{title}</Heading>
        <Loaded from={read}>{bill}</Loaded>
      </>
    ),
  });
  // Fees that were refused for what was typed hold nobody up on the way to it.
  return { price: { ...price, is: isFailed ? ('unpriced' as const) : is }, explain };
}
