/*
 * Leads the owner of a car through an introduction and two steps, then places an order for
 * advertising on its body. The answers live in one form state: the places outside and inside give
 * the income shown on the first step, and all but the assurance go into the order through
 * advertisingInfo. Once the order is placed, useFinish takes over with a button that opens a
 * further form.
 */
import { usePlaceOrder } from '#/api/placeOrder';
import { Heading } from '#/components/basics/Heading';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { OptionList } from '#/components/choices/OptionList';
import { OptionToggleCard } from '#/components/choices/OptionToggleCard';
import { ServiceIntroPanel } from '#/components/page/ServiceIntroPanel';
import { useFinish } from '#/components/page/useFinish';
import { orderPlaced } from '#/components/page/useOrderPlaced';
import { StepForm } from '#/components/wizard/StepForm';
import { openLink } from '#/device/links';
import { BengaliDigits } from '#/i18n/numbers';
import { useTexts, type TextPair } from '#/i18n/texts';
import { bareOrder } from '#/records/newOrders';
import { barePhone } from '#/records/phone';
import { resourceIds } from '#/records/resources';
import { serviceIds } from '#/records/services';
import { bodyShareFormUrl } from '#/settings';
import { useForm } from '#/state/form';
import { useAuth } from '#/state/session';
import { advertisingInfo, income, inside, outside, uses } from './advertising';
import { offered } from './offered';

/**
 * The Bengali amount is passed separately, since its digits and commas are written differently:
 * monthly('13,000', '১৩,০০০') gives "Up to BDT 13,000/Month" in English.
 */
const monthly = (amount: number | string, bn: string): TextPair => ({
  en: `Up to BDT ${amount}/Month`,
  bn: `মাসে ${bn} টাকা পর্যন্ত`,
});

/** The owner of a car offers its body for advertising. */
export default function BodyShare() {
  const { t, isBn } = useTexts();
  const finish = useFinish();
  const user = useAuth(({ userInfo }) => userInfo);
  const { placeOrder, ...deed } = usePlaceOrder(serviceIds.bodyShare);
  // There is one place outside and it is required, but any number inside, which may stay empty. An
  // empty place means that nothing is chosen yet.
  const { answers, answer } = useForm({ place: '', more: [] as string[], use: '', isDriven: false });
  const { place, more, use, isDriven } = answers;
  // Counted anew on each render from all chosen places together, so the sum on the first step
  // follows every tap. It is hidden while it is 0.
  const earns = income([place, ...more]);
  const { pitch, picture } = offered[resourceIds.BODY_SHARE];

  // The titles serve both as labels of the fields and as keys of each step's required answers.
  // Taking both from here keeps them the same in either language.
  const titles = {
    outside: t({ en: 'Outside advertisement option', bn: 'বাইরের বিজ্ঞাপন অপশন' }),
    inside: t({ en: 'Inside advertisement option', bn: 'ভেতরের বিজ্ঞাপন অপশন' }),
    use: t({ en: 'Use of car', bn: 'গাড়ির ব্যবহার' }),
    assurance: t({
      en: 'I am ensuring that my car travels at least 100KM/Day',
      bn: 'আমি নিশ্চয়তা দিচ্ছি যে, আমার গাড়ি প্রতিদিন কমপক্ষে ১০০ কিলোমিটার যাতায়াত করে',
    }),
  };
  // The value kept in the answers is wire, which doesn't depend on the language, so a choice
  // survives a change of it. What remains of an entry after wire and amount is its pair of texts,
  // which t turns into the label.
  const options = (list: typeof outside) =>
    list.map(({ wire, amount, ...label }) => ({
      value: wire,
      label: t(label),
      description: t(monthly(amount, BengaliDigits(amount))),
    }));

  // Uses the answers of the current render. The assurance isn't part of the order: it only counts
  // as a required answer of the last step.
  async function submit() {
    // The fields after bareOrder override its values, so the spread has to come first. Without a
    // user, phone is undefined and name is null.
    const placed = await placeOrder({
      ...bareOrder,
      phone: user ? barePhone(user.Phone) : undefined,
      service: serviceIds.bodyShare,
      name: user?.Name ?? null,
      customerphone: null,
      preSetteledCustomerPrice: null,
      driverId: null,
      additionalServiceInformation: advertisingInfo(place, more, use),
    });
    // Without a placed order nothing is finished: the form stays open with its answers, and
    // submitting can be tried again.
    if (!placed) return;
    finish({
      serviceId: serviceIds.bodyShare,
      message: t(orderPlaced),
      btnText: t({ en: 'Kindly Fill Up This Form', bn: 'দয়া করে ফর্মটি পুরণ করুন' }),
      // Runs on the press of the finishing page's button, not when the order is placed.
      handleSubmit: () => openLink(bodyShareFormUrl),
    });
  }

  return (
    <StepForm
      title={null}
      intro={{
        once: true,
        next: t('ui:getStarted'),
        body: (
          <ServiceIntroPanel
            desc={pitch}
            imgURI={picture}
            more={<Text style={sharedStyles.mediumBoldText}>{t(monthly('13,000', '১৩,০০০'))}</Text>}
          />
        ),
      }}
      steps={{
        place: {
          body: (
            <>
              <Heading>{titles.outside}</Heading>
              <OptionList
                required
                label={titles.outside}
                data={options(outside)}
                selected={place}
                onChange={(place) => answer({ place })}
              />
              <Heading>{titles.inside}</Heading>
              <OptionList
                multiple
                label={titles.inside}
                data={options(inside)}
                selected={more}
                onChange={(more) => answer({ more })}
              />
              {earns > 0 && (
                <Text role="status" style={[sharedStyles.mediumBoldText, sharedStyles.centeredText]}>
                  {isBn ? `মাসে সম্ভাব্য আয় ${BengaliDigits(earns)} টাকা পর্যন্ত` : `Monthly income up to BDT ${earns}`}
                </Text>
              )}
            </>
          ),
          required: { [titles.outside]: place },
        },
        use: {
          body: (
            <>
              <Heading>{titles.use}</Heading>
              <OptionList
                required
                label={titles.use}
                data={uses.map((one) => ({ value: one.en, label: t(one) }))}
                selected={use}
                onChange={(use) => answer({ use })}
              />
              <Heading>{t('ui:assurance')}</Heading>
              <OptionToggleCard
                required
                label={titles.assurance}
                checked={isDriven}
                onChange={(isDriven) => answer({ isDriven })}
              />
            </>
          ),
          required: { [titles.use]: use, [titles.assurance]: isDriven },
        },
      }}
      submitText={t('add_service:submit')}
      onSubmit={submit}
      deed={deed}
    />
  );
}
