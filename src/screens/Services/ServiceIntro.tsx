/*
 * Puts an explanatory page before the details of a service. Its form has a single step, and
 * submitting passes the received route params on to the details screen unchanged. The panel's
 * words and picture are fixed; the route supplies the title and the level that decides whether the
 * panel appears.
 */
import { storeImage } from '#/components/basics/images';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { ServiceIntroPanel } from '#/components/page/ServiceIntroPanel';
import { shortTitle } from '#/components/page/useTitle';
import { StepForm } from '#/components/wizard/StepForm';
import { useTexts } from '#/i18n/texts';
import { goBack, navigate, useParams } from '#/navigation';
import { isQuotationService } from '#/records/services';

/** Says how services work for which several garages name their price. */
export default function ServiceIntro() {
  const { t } = useTexts();
  const params = useParams('serviceIntro');
  // Renamed to match the field that isQuotationService reads from a service record. The defaults
  // serve this page only and aren't added to the params sent on.
  const { serviceName = '', parentLevel: ParentLevel = 0 } = params;
  // For a service that isn't a quotation the body is false, so the step has no content but can
  // still be submitted.
  return (
    <StepForm
      title={shortTitle(serviceName)}
      head={false}
      onClose={goBack}
      steps={{
        intro: {
          body: isQuotationService({ ParentLevel }) && (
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
              emiText={t('service_detail:emi')}
            />
          ),
        },
      }}
      onSubmit={() => navigate('ServiceDetails_Screen', params)}
    />
  );
}
