import type { ReactNode } from 'react';
import { CheckedText } from '#/components/basics/CheckedText';
import { Heading } from '#/components/basics/Heading';
import { OptionList } from '#/components/choices/OptionList';
import { SelectField } from '#/components/choices/SelectField';
import { taka } from '#/i18n/numbers';
import { useTexts, type TextPair } from '#/i18n/texts';
import { PAY_LATER, PAY_NOW, type YearAnswers, type YearPlan } from './plans';

interface Props {
  plan: YearPlan;
  answers: YearAnswers;
  answer: (given: Partial<YearAnswers>) => void;
  /** The way to the customer costs something once it was chosen, though it stood there before. */
  onDelivery: () => void;
  offers: {
    /** For paying at once. */
    percent: number;
    /** What comes off then, in taka; null until the price is known. */
    off: number | null;
    /** Up to so many taka repairs are free; null until then, too. */
    repairs: number | null;
    /** For paying each service by itself. */
    laterPercent: number;
    /** What the ways to the customer cost then, in taka; null until that is known. */
    ways: number | null;
  };
  /** What is to be said about the place. */
  children?: ReactNode;
}

/** Where the services of the year are done, and how they are paid. */
export function PaymentFields({ plan, answers, answer, onDelivery, offers, children }: Props) {
  const { t } = useTexts();
  const { percent, off, repairs, laterPercent, ways } = offers;
  const percentText = percent ? `${percent}% ` : '';
  const explained: Record<YearAnswers['payment'], (TextPair | false)[]> = {
    [PAY_NOW]: [
      off !== 0 && {
        en: `${percentText}${plan.discount.en} (${taka(off)})`,
        bn: `${percentText}${plan.discount.bn} (${taka(off)})`,
      },
      {
        en: `Up to ${taka(repairs)} repair service free`,
        bn: `বছরে ${taka(repairs)} টাকা পর্যন্ত ফ্রি রিপেয়ার সার্ভিস`,
      },
    ],
    [PAY_LATER]: [
      !!laterPercent && {
        en: `${laterPercent}% Discount for each individual services`,
        bn: `${laterPercent}% ডিসকাউন্ট সুবিধা, প্রতিটি সার্ভিসের জন্য`,
      },
      ways !== 0 && { en: `${taka(ways)} a year for Home Service`, bn: `হোম সার্ভিসের জন্য বছরে ${taka(ways)}` },
      { en: 'Pay while each service is delivered', bn: 'সার্ভিস ডেলিভারির সময় পেমেন্ট করতে হবে' },
    ],
  };
  return (
    <>
      <Heading>{t('service:delivery')}</Heading>
      <SelectField
        title={t('service:delivery_op')}
        data={plan.deliveries.map(({ value, label }) => ({ value, label: t(label) }))}
        selected={answers.delivery}
        onChange={(delivery) => {
          onDelivery();
          answer({ delivery });
        }}
        required
      />
      {children}
      <OptionList
        data={[
          { value: PAY_NOW, label: t({ en: 'Make payment now', bn: 'এখন পেমেন্ট করুন' }) },
          {
            value: PAY_LATER,
            label: t({ en: 'Pay later with service delivery', bn: 'প্রতিটি সার্ভিসের জন্য পরে পে করুন' }),
          },
        ]}
        selected={answers.payment}
        onChange={(payment) => answer({ payment })}
        subView={(payment) =>
          explained[payment].map((line) => line && <CheckedText key={line.en}>{t(line)}</CheckedText>)
        }
      />
    </>
  );
}
