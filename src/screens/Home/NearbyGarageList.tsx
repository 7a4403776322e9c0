/*
 * Shows nearby garages of one tier at a time in a prompt, under a line that says what the tier is
 * good for. The tier is held here because both need it: NearbyGarages reports a new choice, and
 * line and list then change together.
 */
import { useState } from 'react';
import { COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { NearbyGarages } from '#/components/lists/NearbyGarages';
import { PromptFrame } from '#/components/page/PromptCard';
import { useTexts, type TextPair } from '#/i18n/texts';
import { goBack } from '#/navigation';
import type { GarageTier } from '#/records/garages';

/** What a tier is good for. */
const purposes: Record<GarageTier, TextPair> = {
  3: { en: 'Torvana Digital Garages', bn: 'তোরভানা ডিজিটাল গ্যারেজ' },
  2: { en: 'Standard service', bn: 'স্ট্যান্ডার্ড সার্ভিস' },
  1: { en: 'For emergency need', bn: 'জরুরি প্রয়োজনে' },
};

/** The garages around the user, over the screen from which he asks for them. */
export default function NearbyGarageList() {
  const { t } = useTexts();
  // Opens on tier 3. The type allows just the keys of purposes, so there is a text for each
  // choice.
  const [tier, setTier] = useState<GarageTier>(3);
  return (
    <PromptFrame title={t('garage:nearby_garage_title')}>
      <Text style={purpose}>* {t(purposes[tier])}</Text>
      <NearbyGarages tier={tier} onTier={setTier} onLeave={goBack} />
    </PromptFrame>
  );
}

/**
 * The horizontal padding overrides the general one at the sides: half a spacing above and below, a
 * full one left and right.
 */
const purpose = {
  ...sharedStyles.mediumSemiBoldText,
  padding: CONTENT_SPACING / 2,
  paddingHorizontal: CONTENT_SPACING,
  color: COLOR_WHITE,
  backgroundColor: COLOR_PRIMARY,
};
