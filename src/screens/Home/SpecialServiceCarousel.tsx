/*
 * Shows a fixed set of promoted services as slides, each with its own way to open. A press goes
 * through withAccount, which receives the action and the question for guests. A service without an
 * open action sets isPicking instead, and the sheet under the carousel then lets the user pick a
 * driver.
 */
import { useState } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { COLOR_PRIMARY, COLOR_TURQUOISE_50, COLOR_WHITE } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { imageRegistry, imgList } from '#/components/basics/images';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { Carousel } from '#/components/lists/Carousel';
import { withAccount } from '#/components/page/GuestGate';
import { lazy } from '#/components/page/lazy';
import { openService } from '#/components/page/openService';
import { TitledBottomSheet } from '#/components/page/TitledModal';
import { textOf, useTexts, type TextKey, type TextPair } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { serviceIds } from '#/records/services';
import { useSettings } from '#/state/session';
import { Section } from './Section';

/**
 * Given as a function, so that lazy decides when the module is loaded and the home need not bring
 * it along.
 */
const DriverPick = lazy(() => import('./DriverPick'));

/**
 * The name does double duty: it is the slide's title and also the serviceName handed to open. Its
 * English text is the slide's key, so no two services may share it.
 */
interface SpecialService {
  name: TextPair;
  label: TextPair;
  picture: ImageSourcePropType;
  /** What a guest is told. */
  question?: TextKey;
  /** Without it a driver is picked first. */
  open?: (serviceName: string) => void;
}

const { spare_parts, subscription, verified_fuel, insurance } = imageRegistry.home_screen;

/**
 * Kept in a constant of its own because the carousel's filter finds it by identity; a copy placed
 * in the list would always be shown.
 */
const monitoring: SpecialService = {
  name: { en: 'Pilotra', bn: 'পাইলোট্রা' },
  label: { en: 'Ensure safe driving', bn: 'নিশ্চিত করুন নিরাপদ ড্রাইভিং' },
  picture: { uri: imgList.PILOTRA_LOGO_SMALL },
  question: 'alert:driverAdd',
};

/**
 * The order here is the order of the slides.
 */
const services: SpecialService[] = [
  {
    name: { en: 'SPARE PARTS', bn: 'স্পেয়ার পার্টস কিনুন' },
    label: { en: 'Buy At Best Price', bn: 'কম দামে' },
    picture: spare_parts,
    open: () => navigate('CustomerReq'),
  },
  {
    name: { en: 'SUBSCRIPTION PACKAGE', bn: 'সাবস্ক্রিপশন প্যাকেজ' },
    label: { en: 'Save Annual Cost', bn: 'কমাবে সারা বছরের খরচ' },
    picture: subscription,
    open: (serviceName) => navigate('Vehicles', { serviceName }),
  },
  {
    name: { en: 'VERIRED ODOVEV', bn: 'ডিজিটাল রিফুয়েল' },
    label: { en: 'Verify Fuel Amount', bn: 'নিশ্চিত করুন রিফুয়েল এর পরিমাণ' },
    picture: verified_fuel,
    // Only the Id is known at this point, so the name travels separately in the last argument.
    open: (serviceName) => openService('home', { Id: serviceIds.refuel }, { serviceName }),
  },
  monitoring,
  {
    name: { en: 'INSURANCE/FITNESS', bn: 'ইন্স্যুরেন্স/ফিটনেস' },
    label: { en: 'Easily Done', bn: 'হবে এবার সহজেই' },
    picture: insurance,
    open: (serviceName) => navigate('ServiceListByParent_Screen', { serviceName, id: serviceIds.allPaperwork }),
  },
];

export function SpecialServiceCarousel() {
  const { t } = useTexts();
  const { ShowSteadixCard } = useSettings();
  // With the setting off 4 of the 5 slides remain, and the others keep their order.
  const shown = services.filter((service) => ShowSteadixCard || service !== monitoring);
  // Held here and not in a card, so that one sheet serves all slides and stays outside the
  // carousel.
  const [isPicking, setPicking] = useState(false);
  const stop = () => setPicking(false);
  return (
    <Section title={t({ en: 'Special services', bn: 'স্পেশাল সার্ভিস' })}>
      <Carousel slides={shown} keyOf={({ name }) => name.en} ratio={0.28} arrow={COLOR_PRIMARY} onColor>
        {(service) => <SpecialServiceCard service={service} onPick={() => setPicking(true)} />}
      </Carousel>
      <TitledBottomSheet light title={t('driver:select')} visibility={isPicking} onRequestClose={stop}>
        <DriverPick onLeave={stop} />
      </TitledBottomSheet>
    </Section>
  );
}

/**
 * Only the first letter is left as it is: 'SPARE PARTS' becomes 'Spare parts', 'INSURANCE/FITNESS'
 * becomes 'Insurance/fitness'. An empty text stays empty.
 */
const capitalised = (text: string) => text.charAt(0) + text.slice(1).toLowerCase();

function SpecialServiceCard({ service, onPick }: { service: SpecialService; onPick: () => void }) {
  const { t } = useTexts();
  // The defaults carry the two special cases: no question means the general order message, no open
  // means picking a driver. onPick takes no argument, so the name is dropped there.
  const { name, label, picture, question = 'alert:order_message', open = onPick } = service;
  // The text for open is taken at the press and as it is written above, not capitalised: the title
  // reads 'Spare parts', but 'SPARE PARTS' is what is passed.
  return (
    <Touchable onPress={() => withAccount(() => open(textOf(name)), question)} style={styles.card}>
      <View style={styles.texts}>
        <Text style={[sharedStyles.mediumBoldText, sharedStyles.textWhite]}>
          {t({ bn: name.bn, en: capitalised(name.en) })}
        </Text>
        <View style={sharedStyles.flexRow}>
          <Text style={[sharedStyles.smallSemiBoldText, sharedStyles.textWhite, { flexShrink: 1 }]}>{t(label)}</Text>
          <Icon name="chevron-right" size={18} color={COLOR_WHITE} />
        </View>
      </View>
      <View style={styles.side}>
        <Image source={picture} style={styles.picture} />
      </View>
    </Touchable>
  );
}

/**
 * The texts take 60 percent of the width and the side the remainder, whatever the picture
 * measures.
 */
const styles = StyleSheet.create({
  card: { flex: 1, flexDirection: 'row', backgroundColor: COLOR_PRIMARY },
  texts: { width: '60%', paddingVertical: CONTENT_SPACING, paddingLeft: CONTENT_SPACING },
  side: { flex: 1, backgroundColor: COLOR_TURQUOISE_50 },
  /** As high as the texts leave the card, not as high as its file. */
  picture: {
    position: 'absolute',
    top: CONTENT_SPACING,
    right: 34,
    bottom: CONTENT_SPACING,
    left: 6,
    width: 'auto',
    height: 'auto',
    resizeMode: 'contain',
  },
});
