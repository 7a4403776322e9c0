import { useLayoutEffect } from 'react';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { storeImage } from '#/components/basics/images';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { FormPage } from '#/components/page/FormPage';
import { ServiceIntroPanel } from '#/components/page/ServiceIntroPanel';
import { HeaderCloseButton } from '#/components/page/HeaderButtons';
import { useTitle } from '#/components/page/useTitle';
import { useTexts } from '#/i18n/texts';
import { goBack, navigate, useParams, useScreen } from '#/navigation';
import { isQuotationService } from '#/records/services';

/** Says how services work for which several garages name their price. */
export default function ServiceIntro() {
  const { t } = useTexts();
  const params = useParams('serviceIntro');
  useTitle(params.serviceName);
  const screen = useScreen();
  useLayoutEffect(() => {
    screen.setOptions({ headerRight: () => <HeaderCloseButton onPress={goBack} /> });
  }, [screen]);
  return (
    <FormPage
      footer={
        <>
          <NeutralButton text={t('add_service:back')} onPress={goBack} />
          <PositiveButton
            showNextIcon
            text={t('add_service:next')}
            onPress={() => navigate('ServiceDetails_Screen', params)}
          />
        </>
      }
    >
      {isQuotationService({ ParentLevel: params.parentLevel ?? 0 }) && (
        <ServiceIntroPanel
          desc={{
            en: ['Get the best quotation', 'For engine replacement'],
            bn: ['সেরা কোটেশন বেছে নিন', 'ইঞ্জিন চেঞ্জ এর জন্য'],
          }}
          imgURI={storeImage('images/services/engine_change.png')}
          imageHeight={180}
          info={{
            title: t({ en: 'Engine Replacement', bn: 'ইঞ্জিন চেঞ্জ' }),
            body: (
              <Text style={sharedStyles.largeText}>
                {t({
                  en: 'Change engine at low cost with the best quality by receiving multiple quotations from different garages',
                  bn: 'গাড়ির ইঞ্জিন চেঞ্জ এর জন্য কোটেশন রিসিভ করুন বিভিন্ন গ্যারেজ থেকে, এবং সবার অফার দেখে সেরা কোটেশন বেছে নিন।',
                })}
              </Text>
            ),
          }}
          emiText={t({ en: 'EMI payment facility', bn: 'ই এম আই পেমেন্ট সুবিধা' })}
        />
      )}
    </FormPage>
  );
}
