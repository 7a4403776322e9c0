/*
 * Leads the user from a short introduction to the list of nearby garages, both within one route. A
 * flag in state decides which of the two is rendered, and the tier lives here too, above both, so
 * it outlasts a return to the introduction. The header button is set as a screen option and
 * depends on the login.
 */
import { useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { useNearbyGarages } from '#/api/garages';
import { PositiveButton } from '#/components/basics/Button';
import { CheckedText } from '#/components/basics/CheckedText';
import { Heading } from '#/components/basics/Heading';
import { storeImage } from '#/components/basics/images';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { NearbyGarages } from '#/components/lists/NearbyGarages';
import { LoadingImage } from '#/components/media/LoadingImage';
import { FormPage } from '#/components/page/FormPage';
import { HeaderButton } from '#/components/page/HeaderButtons';
import { useTexts } from '#/i18n/texts';
import { navigate, useBackAction, useScreen } from '#/navigation';
import type { GarageTier } from '#/records/garages';
import { useAuth, useSettings } from '#/state/session';

/** What digital garages are good for, and then the garages around the user. */
export default function GarageList() {
  const { t } = useTexts();
  const screen = useScreen();
  const isLoggedin = useAuth((session) => session.isLoggedin);
  // Turned off by the Explore button and on again by the back action; no navigation takes place in
  // between.
  const [isIntro, setIntro] = useState(true);
  // Given both to the early request and to the list. The two must agree, or the early request
  // would load garages of another tier than the one shown.
  const [tier, setTier] = useState<GarageTier>(3);
  // They are there by the time that the intro has been read.
  useNearbyGarages(tier);
  // The second argument switches this on while the list is shown, so going back leads to the
  // introduction first. On the introduction itself, back leaves the screen as usual.
  useBackAction(() => setIntro(true), !isIntro);

  const addLabel = t('garage:my_technician');
  // Runs again when the login state or the translated label changes, so the button appears after a
  // login without reopening the screen. For a guest headerRight gives false, which React draws as
  // nothing.
  useLayoutEffect(() => {
    screen.setOptions({
      headerRight: () =>
        isLoggedin && <HeaderButton icon="plus" label={addLabel} onPress={() => navigate('myTechnician')} />,
    });
  }, [screen, isLoggedin, addLabel]);

  if (!isIntro)
    return (
      <View style={sharedStyles.mainContainer}>
        <NearbyGarages tier={tier} onTier={setTier} />
      </View>
    );
  return (
    <FormPage
      footer={<PositiveButton showNextIcon text={t({ en: 'Explore', bn: 'দেখুন' })} onPress={() => setIntro(false)} />}
    >
      <Heading style={[sharedStyles.textHeading, sharedStyles.centeredText]}>{t('garage:torvana_digital')}</Heading>
      <LoadingImage source={{ uri: storeImage('images/garage/trusted_garage.png') }} height={200} />
      <Promises />
    </FormPage>
  );
}

function Promises() {
  const { t } = useTexts();
  const { RepairCashbackPercent: percent } = useSettings();
  // A cashback of 0 or an unset one puts false in the list, and the map below skips it; with 10
  // the line reads "10% cashback for every service". The English text is the key, so it must be
  // unique.
  const promises = [
    { en: 'Best technician and service assurance', bn: 'সেরা টেকনিশিয়ান ও সার্ভিসের নিশ্চয়তা' },
    !!percent && { en: `${percent}% cashback for every service`, bn: `প্রতিটি সার্ভিস এ ${percent}% ক্যাশব্যাক` },
    { en: 'Repair warranty', bn: 'রিপেয়ার ওয়ারেন্টি' },
    {
      en: 'Digital quotation, progress update & payment',
      bn: 'ডিজিটাল কোটেশন, প্রগ্রেস আপডেট ও পেমেন্ট',
    },
  ];
  return (
    <View style={{ gap: CONTENT_SPACING }}>
      {promises.map(
        (promise) =>
          promise && (
            <CheckedText key={promise.en} icon="shield-check" style={sharedStyles.mediumText}>
              {t(promise)}
            </CheckedText>
          ),
      )}
    </View>
  );
}
