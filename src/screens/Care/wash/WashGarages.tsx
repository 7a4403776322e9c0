/*
 * Shows a box with the offers of a group of garages and the progress towards a free wash, and
 * beneath it the tabs and the list from which a garage is chosen. The parent holds the tab, the
 * garages and the choice: a tap goes up through onTab or onChange and comes back as a prop. The
 * tab is also part of the offer request, so changing it asks for the other group's offers. The
 * only state kept here is the last count of washes that was told.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import type { useGarages } from '#/api/garages';
import { CheckedText } from '#/components/basics/CheckedText';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { GarageOptions } from '#/components/choices/GarageOptions';
import { Tabs } from '#/components/choices/Tabs';
import { Missing } from '#/components/fields/missing';
import { BengaliDigits } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import type { GarageInfo } from '#/records/garages';
import { parseStored } from '#/records/json';
import { serviceIds } from '#/records/services';
import type { WashOffers } from '#/records/washes';
import { useSettings } from '#/state/session';
import { FreeWash } from './FreeWash';

const tabs = [
  { value: 'digital', label: 'garage:torvana_digital' },
  { value: 'other', label: 'garage:otherGarages' },
] as const;

export type GarageTab = (typeof tabs)[number]['value'];

interface Props {
  tab: GarageTab;
  onTab: (tab: GarageTab) => void;
  found: ReturnType<typeof useGarages>;
  chosen: GarageInfo | null;
  onChange: (garage: GarageInfo) => void;
  /** How many washes the customer has had since the last free one. It holds while another garage's price is asked. */
  done: number | undefined;
}

/** The garages that wash cars, what they offer, and how far the next free wash is. */
export function WashGarages({ tab, onTab, found, chosen, onChange, done: told }: Props) {
  const { t, isBn } = useTexts();
  const [done, setDone] = useState(0);
  // Setting state while rendering makes React render this component again at once, so the old
  // count doesn't reach the screen. The comparison is what ends the repetition. Undefined is
  // passed over: told 3 and then undefined, it stays 3, while a told 0 does replace it.
  if (told !== undefined && told !== done) setDone(told);
  // Without a number, or with 0, the line about free washes is left out; if there are no offers
  // either, the whole box goes.
  const { FreeCarWashOnNOrder: every } = useSettings();
  const question = { IsTorvanaDigitalGarage: tab === 'digital', ServiceId: serviceIds.carWash };
  const { data } = useRead(ApiEndpoints.GET_CAR_WASH_GARAGE_OFFER, question);
  // When no list comes out for the language in use, an empty one stands in, because its length is
  // read right below.
  const offers = parseStored<WashOffers>(data?.GaragewiseOfferDetail?.OfferDescription)?.[isBn ? 'bn' : 'en'] ?? [];
  return (
    <>
      {(offers.length > 0 || !!every) && (
        <View style={[sharedStyles.bgGray, sharedStyles.rounded, sharedStyles.padding, { gap: CONTENT_SPACING / 2 }]}>
          {offers.map(({ OfferText }) => (
            <CheckedText key={OfferText}>{OfferText}</CheckedText>
          ))}
          {!!every && (
            <>
              <CheckedText>
                {t({
                  en: `One free for every ${every}! [${done} done]`,
                  bn: `${BengaliDigits(every)} টি নিলে একটি ফ্রি! [${BengaliDigits(done)} টা হয়েছে]`,
                })}
              </CheckedText>
              <FreeWash done={done} />
            </>
          )}
        </View>
      )}
      <Heading>{t('garage:select')}</Heading>
      <Tabs tabs={tabs} selected={tab} onChange={onTab} />
      <GarageOptions single from={found} chosen={chosen ? [chosen] : []} onPress={onChange} />
      <Missing answer={chosen} />
    </>
  );
}
