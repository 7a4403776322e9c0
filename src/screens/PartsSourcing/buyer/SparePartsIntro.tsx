/*
 * An introduction with a picture and two paragraphs on how buying through bids works, and a button
 * that leads on to the requisitions. It reads nothing from the server and keeps no state; the
 * texts are written here in both languages, apart from the title and the button, which come from
 * the shared texts.
 */
import { View } from 'react-native';
import { PositiveButton } from '#/components/basics/Button';
import { storeImage } from '#/components/basics/images';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Footer } from '#/components/page/Footer';
import { withAccount } from '#/components/page/GuestGate';
import { Scroller } from '#/components/page/Scroller';
import { ServiceIntroPanel } from '#/components/page/ServiceIntroPanel';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';

/** Says how parts are bought of whoever asks the least for them. */
export default function SparePartsIntro() {
  // Takes either the key of a shared text or a pair of English and Bengali, and both forms are
  // used below.
  const { t } = useTexts();
  // The content grows to at least the height of the scroller and can still scroll when it is
  // taller. Going on is handed to withAccount as a function and not done at once, so the gate for
  // guests comes before the navigation.
  return (
    <View style={sharedStyles.mainContainer}>
      <Scroller contentContainerStyle={{ flexGrow: 1, padding: CONTENT_SPACING }}>
        <ServiceIntroPanel
          desc={{
            en: ['Buy spare parts through Bidding', 'Cheaper and Faster'],
            bn: ['বিডিং প্রসেস এ স্পেয়ার পার্টস কিনুন', 'সেরা দামে, কম সময়ে'],
          }}
          imgURI={storeImage('images/services/spare_parts_offers.png')}
          imageHeight={180}
          info={{
            title: t('garage:spareParts'),
            body: (
              <View style={{ gap: CONTENT_SPACING }}>
                <Text style={sharedStyles.mediumText}>
                  {t({
                    en: 'If you need any spare parts. Please, create a requisition from here.',
                    bn: 'আপনার কোন স্পেয়ার পার্টস এর প্রয়োজন হলে সেটির রিকুইজিশন দিন।',
                  })}
                </Text>
                <Text style={sharedStyles.mediumText}>
                  {t({
                    en: 'The parts suppliers in our platform will bid and you can pick the best offer.',
                    bn: 'আমাদের প্লাটফর্মে থাকা পার্টস সাপ্লায়াররা বিড করবেন, এবং আপনি সেরা অফারটি বেছে নিতে পারবেন সেখান থেকে।',
                  })}
                </Text>
              </View>
            ),
          }}
        />
      </Scroller>
      <Footer>
        <PositiveButton
          showNextIcon
          text={t('add_service:next')}
          onPress={() => withAccount(() => navigate('ProductSourcing'))}
        />
      </Footer>
    </View>
  );
}
