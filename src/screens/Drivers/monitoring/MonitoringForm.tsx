/*
 * Leads through an order for driver monitoring: driver, package, plan and kit, ending with the
 * submit button. The answers, prices and the order itself live in useMonitoringOrder; the pages
 * here show them and send changes back through answer, so a choice on one page changes the figures
 * on the others. Which pages there are depends on the same data: the driver page drops out when a
 * usable driver was passed in, and the kit page drops out for a trial. The texts and choices below
 * the components are built once and translated at render.
 */
import { View } from 'react-native';
import { together } from '#/api/calls';
import { CheckedText } from '#/components/basics/CheckedText';
import { CONTENT_SPACING } from '#/components/basics/styles';
import { OptionList } from '#/components/choices/OptionList';
import { DriverApp } from '#/components/page/DriverApp';
import { EmiBadge } from '#/components/page/EmiBadge';
import { ServiceIntroPanel } from '#/components/page/ServiceIntroPanel';
import { StepForm } from '#/components/wizard/StepForm';
import { useTexts, type TextPair } from '#/i18n/texts';
import type { PilotraParams } from '#/navigation/params/drivers';
import { packNames, sxPack, sxPlan, type SxPack } from '#/records/monitoring';
import { DriverStep, OrderedAlready } from './DriverStep';
import { Figure, perMonth, perYear } from './Figure';
import { PlanStep } from './PlanStep';
import { useMonitoringOrder } from './useMonitoringOrder';

/** Orders the monitoring of a driver, step by step. */
export function MonitoringForm(params: PilotraParams) {
  const { t } = useTexts();
  // The id and isRenewing from the params tell how the form was opened; the driver in use is
  // answers.driver, which starts as that id but can change on the driver page.
  const { id, isRenewing } = params;
  const order = useMonitoringOrder(params);
  const { answers, answer, drivers, driver, unpaid, service, hasKit, prices, price, referral } = order;
  // These are the corrected answers, not the raw ones: a trial that isn't open to the driver has
  // become the yearly plan here, and isFull is off when there is no kit price.
  const { pack, plan, isFull } = answers;
  // A trial has no kit page, so isFull has to be off for it by other means: picking it clears the
  // answer, and the hook masks it as well.
  const isTrial = plan === sxPlan.trial;
  // Who came with a driver isn't asked for one, as long as that one can be monitored.
  const isGiven = !!id && id === answers.driver && (!drivers.data || !!driver) && (isRenewing || !unpaid);
  // The option lists of the package page and the kit page share this label.
  const packLabel = t(selectPack);

  // The driver page hangs on isGiven. With id 7 passed in, it stays away while the drivers load,
  // and afterwards if 7 is among them and has no unpaid order. If 7 isn't found, or has an unpaid
  // order and this is no renewal, the page comes up so that another driver can be picked or the
  // notice read. For a renewal the page can stay away despite an unpaid order, which is why the
  // package page then shows OrderedAlready.
  return (
    <StepForm
      title={null}
      needsAccount
      intro={isRenewing ? undefined : { body: <Intro /> }}
      opensAt={order.customer && 'driver'}
      steps={{
        driver: !isGiven && {
          body: <DriverStep order={order} />,
          required: {
            ...(order.isForOthers && { [t('vehicle:owner_phone')]: !!order.search.vehicles }),
            [t('driver:title')]: !!driver,
          },
        },
        pack: {
          body: (
            <>
              {isRenewing && <OrderedAlready order={order} />}
              <Figure title={selectPack} amount={prices.year} per={perYear} />
              <OptionList
                label={packLabel}
                data={packs.map(({ name, ...one }) => ({ ...one, label: t(name) }))}
                selected={pack}
                onChange={(pack) => answer({ pack })}
                subView={(pack) => <Lines lines={features(pack)} />}
              />
            </>
          ),
        },
        plan: {
          body: <PlanStep order={order} />,
          hold: plan === sxPlan.yearly && referral.isUnchecked && t(checkFirst),
        },
        kit: !isTrial && {
          body: (
            <>
              <Figure
                title={{ en: 'Please select package', bn: 'প্যাকেজ সিলেক্ট করুন' }}
                amount={prices.total}
                per={isFull ? firstYear : plan === sxPlan.monthly ? perMonth : perYear}
              />
              <OptionList
                label={packLabel}
                data={kits
                  .filter(({ value }) => !value || hasKit)
                  .map(({ name, ...one }) => ({ ...one, label: t(name) }))}
                selected={Number(isFull)}
                onChange={(kit) => answer({ isFull: !!kit })}
                subView={(kit) => <Lines lines={kit ? kitLines : [onlyApp]} />}
              />
              {isFull && !!prices.total && (
                <View style={{ alignSelf: 'flex-end', marginTop: 'auto' }}>
                  <EmiBadge price={prices.total} />
                </View>
              )}
            </>
          ),
        },
      }}
      price={price}
      needs={together(service, drivers)}
      submitText={t({ en: 'Order Now', bn: 'অর্ডার করুন' })}
      onSubmit={order.submit}
      deed={order.deed}
    />
  );
}

/**
 * Introduces the service before a first order; a renewal passes undefined instead of this.
 */
function Intro() {
  const { t } = useTexts();
  return (
    <ServiceIntroPanel
      desc={{
        en: ['Upgrade your driver', 'For better visibility & safety'],
        bn: ['নিশ্চিত করুন নিরাপদ ড্রাইভিং', 'ও ড্রাইভারের স্বচ্ছতা'],
      }}
      info={{ title: t('steadix:title'), body: <Lines lines={whatItDoes} /> }}
      imgURI={require('../../../../assets/images/services/driving_monitor.png')}
      more={<DriverApp />}
    />
  );
}

/**
 * Each line is keyed by its English text, so two lines of one list must not share the same English
 * wording.
 */
const Lines = ({ lines }: { lines: TextPair[] }) => {
  const { t } = useTexts();
  return (
    <View style={{ gap: CONTENT_SPACING / 2 }}>
      {lines.map((line) => (
        <CheckedText key={line.en}>{t(line)}</CheckedText>
      ))}
    </View>
  );
};

const whatItDoes = [
  {
    en: 'Fire alarm to awake the driver if he is feeling sleepy',
    bn: 'ড্রাইভার এর ঘুম আসলে এলার্ম বাজিয়ে জাগিয়ে দেবে',
  },
  { en: 'Alert the driver if he is overspeeding', bn: 'ড্রাইভার ওভারস্পিড করলে তাকে সতর্ক করে দেবে' },
  { en: 'View trip history and trip map', bn: 'প্রতিটি ট্রিপ এর হিস্টোরি ও ট্রিপ ম্যাপ দেখা যাবে' },
  {
    en: 'You can verify how much refueling is done by your driver',
    bn: 'ড্রাইভার কত টাকার রিফুয়েল করছে সেটি ভেরিফাই করা যাবে',
  },
  {
    en: 'If your driver gets any threat from any passenger, he can send you security alert',
    bn: 'যাত্রীর কাছ থেকে কোন হুমকি পেলে ড্রাইভার আপনাকে এলার্ট পাঠাতে পারবে',
  },
  {
    en: 'Get warning about speed breakers or path holes in advance',
    bn: 'রাস্তায় স্পিড ব্রেকার কিংবা গর্ত থাকলে আগে থেকেই সতর্ক করবে',
  },
  {
    en: 'You can view a video clip for an ongoing trip, whenever you want',
    bn: 'ট্রিপ চলাকালীন অবস্থায় যেকোন সময় গাড়ির ভেতরের ভিডিও ক্লিপ দেখতে পাবেন',
  },
];

const selectPack = { en: 'Select package', bn: 'প্যাকেজ সিলেক্ট করুন' };
/**
 * Carries the text pair under name and not a finished label, because no language is known while
 * the module loads; the render turns it into a label with t.
 */
const packs = [sxPack.standard, sxPack.premium].map((value) => ({ value, name: packNames[value] }));

const standardFeatures = [
  { en: 'Sleep alert', bn: 'স্লিপ এলার্ট' },
  { en: 'Overspeed alert', bn: 'ওভারস্পিড এলার্ট' },
  { en: 'Live tracking', bn: 'লাইভ ট্র্যাকিং' },
  { en: 'Verired odovev', bn: 'ডিজিটাল রিফুয়েল' },
  { en: 'Trip history', bn: 'ট্রিপ হিস্টোরি' },
];
/**
 * These come on top of the standard features, so a feature that both packages have belongs in
 * standardFeatures alone; listed in both, it would appear twice with the same key.
 */
const premiumFeatures = [
  { en: 'Driver perfomence history', bn: 'ড্রাইভার পারফরম্যান্স হিস্টোরি' },
  { en: 'Video clip history', bn: 'ভিডিও ক্লিপ রেকর্ড' },
];
/**
 * Premium gives the five standard lines followed by its own two, seven in all; the other package
 * gives the five.
 */
const features = (pack: SxPack) =>
  pack === sxPack.premium ? [...standardFeatures, ...premiumFeatures] : standardFeatures;

/**
 * Shown as the hold of the plan page when the yearly plan is chosen and a typed code has no
 * matching check. An empty code doesn't hold anybody up, and neither does one that was checked and
 * refused: the order is then sent without a referral.
 */
const checkFirst = {
  en: 'Check your referral code first, or leave it out',
  bn: 'আগে রেফারেল কোডটি যাচাই করুন, অথবা মুছে দিন',
};

/**
 * With the kit the total stands under this caption rather than as a yearly or monthly fee.
 */
const firstYear = { en: '1st year payment', bn: '১ম বছরের পেমেন্ট' };
/**
 * The values 1 and 0 stand for isFull: the list selects by Number(isFull), and onChange turns the
 * value back with !!kit. Without a kit price the filter keeps the entry with 0, so the app alone
 * can still be ordered.
 */
const kits = [
  { value: 1, name: { en: 'I want the full solution', bn: 'আমি ফুল সল্যুশন নিতে চাই' } },
  { value: 0, name: { en: 'I want only App subscription', bn: 'আমি শুধু অ্যাপ সাবস্ক্রিপশন চাই' } },
];
const kitLines = [
  { en: 'Smart phone', bn: 'স্মার্টফোন' },
  { en: 'Charger', bn: 'চার্জার' },
  { en: 'Phone holder', bn: 'ফোন হোল্ডার' },
  { en: 'App subscription', bn: 'অ্যাপ সাবস্ক্রিপশন' },
];
const onlyApp = { en: 'Only App subscription', bn: 'শুধু অ্যাপ সাবস্ক্রিপশন' };
