/*
 * Leads through four pages in one bottom sheet: the driver with a map, the duration, the first day
 * and the way to pay. One step index picks the page, and the button in the footer either raises it
 * or, on the last page, closes the sheet. The terms under a way to pay are split at their amounts:
 * "Hourly ৳159 Taka" becomes "Hourly ", "৳159" and " Taka", and the pieces at odd places, which
 * the capturing group yields, are bold.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PositiveButton } from '#/components/basics/Button';
import { CheckedText } from '#/components/basics/CheckedText';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { OptionList } from '#/components/choices/OptionList';
import { PinMap } from '#/components/choices/PinMap';
import { DateField } from '#/components/fields/DateField';
import type { OverlayProps } from '#/components/page/Overlay';
import { TitledBottomSheet } from '#/components/page/TitledModal';
import { around, Circle } from '#/device/map';
import { useTexts } from '#/i18n/texts';
import { DEFAULT_MAP_POINT } from '#/settings';
import { useDayLeft, useToday } from '#/state/clock';
import { driver, durations, optionsIn, paymentModes, terms, type PaymentMode } from './choices';
import { SampleDriverProfile } from './SampleDriver';

/** Something that is agreed, with its amount in bold. */
const Term = ({ text }: { text: string }) => (
  <CheckedText>
    {text.split(/(৳\S+)/).map((part, at) => (
      <Text key={at} style={at % 2 === 1 && sharedStyles.defaultBoldText}>
        {part}
      </Text>
    ))}
  </CheckedText>
);

/** What somebody would agree on with the driver. Nothing of it is sent. */
export function HireRequestSheet({ onRequestClose, ...sheet }: Omit<OverlayProps, 'children'>) {
  const { t } = useTexts();
  const today = useToday();
  const [step, setStep] = useState(0);
  // The map and the circle read the same area, so the circle stays in the middle while the map is
  // moved.
  const [area, setArea] = useState(around(DEFAULT_MAP_POINT, 0.0899));
  // Has to be one of the values in durations, or the list opens with nothing selected.
  const [duration, setDuration] = useState('1-3');
  const [chosen, setDate] = useState<string | null>(null);
  // The field and the check for an answer both use this day and not the raw choice. If useDayLeft
  // gives none, the page counts as unanswered again, even after a day was picked.
  const date = useDayLeft(chosen);
  const [payment, setPayment] = useState<PaymentMode>('hourly');
  const goOn = t({ en: 'Continue', bn: 'পরবর্তী ধাপ' });

  // Built anew on each render, so every body shows the current answers. The order here is the
  // order of the pages. Only the page for the date sets isUnanswered; on the others it is
  // undefined, which leaves the button enabled.
  const pages = [
    {
      title: t('ui:details'),
      next: t({ en: 'Hire Now', bn: 'হায়ার করুন' }),
      body: (
        <>
          <View style={{ height: 240 }}>
            <PinMap region={area} onMove={setArea}>
              <Circle middle={area} radius={3000} fill={`${COLOR_PRIMARY}26`} />
            </PinMap>
          </View>
          <SampleDriverProfile
            facts={[
              ['driver:shift', driver.shift],
              ['driver:experience', driver.experience],
              ['driver:dutyArea', driver.area],
            ]}
          />
        </>
      ),
    },
    {
      title: t({ en: 'Duration?', bn: 'কত দিনের জন্য প্রয়োজন?' }),
      next: goOn,
      body: <OptionList data={optionsIn(t, durations)} selected={duration} onChange={setDuration} />,
    },
    {
      title: t({ en: 'From When?', bn: 'কবে থেকে প্রয়োজন?' }),
      next: goOn,
      isUnanswered: !date,
      body: <DateField label={t({ en: 'Input Date', bn: 'তারিখ দিন' })} value={date} min={today} onChange={setDate} />,
    },
    {
      title: t({ en: 'How do you want to pay?', bn: 'কিভাবে পেমেন্ট করতে চান?' }),
      next: t({ en: 'Send Request', bn: 'রিকুয়েস্ট পাঠান' }),
      body: (
        <OptionList
          data={optionsIn(t, paymentModes)}
          selected={payment}
          onChange={setPayment}
          subView={(mode) => terms[mode].map((term) => <Term key={term.en} text={t(term)} />)}
        />
      ),
    },
  ];
  // The index stays within 0 to 3: the button adds one only while step is below pages.length - 1,
  // and close goes back to 0. That is what the non-null assertion relies on.
  const page = pages[step]!;
  // Used for dismissing the sheet as well as for the button of the last page. The caller keeps
  // this component mounted and only switches its visibility, so without the reset it would open
  // again on the page where it was left. The answers are not reset and are still there next time.
  function close() {
    setStep(0);
    onRequestClose();
  }
  return (
    <TitledBottomSheet
      {...sheet}
      title={page.title}
      onRequestClose={close}
      footer={
        <PositiveButton
          text={page.next}
          disabled={page.isUnanswered}
          onPress={step < pages.length - 1 ? () => setStep(step + 1) : close}
        />
      }
    >
      <View style={[sharedStyles.padding, { gap: CONTENT_SPACING }]}>{page.body}</View>
    </TitledBottomSheet>
  );
}
