/*
 * Asks for the length of the subscription and, for the yearly plan, for a referral code. The page
 * shows prices, trial and bonus days as useMonitoringOrder worked them out from the current
 * answers, and writes plan and code back through answer. An accepted code changes the label of the
 * yearly option, and the cashback and the code field appear for that plan alone. Typing alone
 * doesn't accept a code: it has to be checked through the handlers in referral.shown.
 */
import { StyleSheet, View } from 'react-native';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { OptionList } from '#/components/choices/OptionList';
import { CodeField } from '#/components/fields/CodeField';
import { CashbackBadge } from '#/components/page/CashbackBadge';
import { Explained } from '#/components/page/Explained';
import { BengaliDigits, taka } from '#/i18n/numbers';
import { useTexts, type AppText } from '#/i18n/texts';
import { planNames, sxPack, sxPlan } from '#/records/monitoring';
import { Figure, perYear } from './Figure';
import type { MonitoringOrder } from './useMonitoringOrder';

/**
 * Serves both as the heading in Figure, which translates it itself, and as the label of the list,
 * which gets it translated.
 */
const title = { en: 'Select plan', bn: 'প্ল্যান সিলেক্ট করুন' };

/** For how long, and how it is paid. */
export function PlanStep({ order }: { order: MonitoringOrder }) {
  const { t } = useTexts();
  // hasTrial takes the trial option away altogether; a trial chosen earlier has then already
  // become yearly in answers, so the selected value is still among the options.
  const { answers, answer, hasTrial, prices, bonusDays, referral } = order;
  const { plan, pack, code } = answers;
  const isYearly = plan === sxPlan.yearly;
  // Rounds the monthly share down, so 249.9 is shown as 249. The test before Math.floor lets null
  // through to taka, as Math.floor(null) would be 0 and make an unknown fee look like a free one.
  const aMonth = (fee: number | null) => {
    const amount = taka(fee && Math.floor(fee));
    return t({ en: `${amount}/per month`, bn: `${amount}/প্রতি মাস` });
  };
  // Fixed percentages for the badge, not worked out from prices: when the fees change, these have
  // to be looked at too.
  const saving = pack === sxPack.standard ? 40 : 30;
  // An accepted code doesn't change the label while the settings give no bonus days, since
  // bonusDays is then 0.
  const isLonger = referral.isAccepted && !!bonusDays;
  // Figure leaves out its amount for undefined but not for null, hence the "|| undefined": a
  // missing yearly price, or another plan, leaves the title alone. Picking the trial also stores
  // isFull as false; going back to yearly sends the plan alone and doesn't turn the kit on again.
  return (
    <>
      <Figure title={title} amount={(isYearly && prices.year) || undefined} per={perYear} />
      <OptionList
        label={t(title)}
        data={[
          {
            value: sxPlan.yearly,
            label: isLonger
              ? t({ en: `Yearly + Free ${bonusDays} days`, bn: `এক বছর + ${BengaliDigits(bonusDays)} দিন ফ্রি` })
              : t(planNames[sxPlan.yearly]),
            description: aMonth(prices.byTheYear),
            badge: t({ en: `${saving}% Saving`, bn: `${BengaliDigits(saving)}% সাশ্রয়` }),
          },
          {
            value: sxPlan.monthly,
            label: t(planNames[sxPlan.monthly]),
            description: aMonth(prices.byTheMonth),
          },
          ...(hasTrial
            ? [
                {
                  value: sxPlan.trial,
                  label: t(planNames[sxPlan.trial]),
                  description: t({ en: '7 days', bn: '৭ দিন' }),
                },
              ]
            : []),
        ]}
        selected={plan}
        onChange={(plan) => answer({ plan, ...(plan === sxPlan.trial && { isFull: false }) })}
      />
      {isYearly && (
        <>
          {!!prices.cashback && (
            <View style={styles.cashback}>
              <CashbackBadge amount={prices.cashbackText} />
              <CashbackOnServices order={order} />
            </View>
          )}
          <CodeField
            label={t({ en: 'Referral code', bn: 'রেফারেল কোড' })}
            placeholder="XXXXX"
            check={t({ en: 'Check the referral code', bn: 'রেফারেল কোড যাচাই করুন' })}
            value={code}
            onChange={(code) => answer({ code })}
            {...referral.shown}
          />
        </>
      )}
    </>
  );
}

/**
 * A plain string is the key of a shared text, an object brings its own two wordings; AppText
 * allows both.
 */
const services: AppText[] = [
  'vezizIdid:cleaning',
  'garageProfile:polish',
  'service:engine',
  { en: 'AC Servicing', bn: 'এসি সার্ভিসিং' },
  'health_profile:check',
  { en: 'Basic Servicing (AC)', bn: 'বেসিক সার্ভিসিং (এসি)' },
  { en: 'Master Servicing (AC)', bn: 'মাস্টার সার্ভিসিং (এসি)' },
];

/** What a subscriber gets back of other services; nothing where the back end names no percentage. */
function CashbackOnServices({ order }: { order: MonitoringOrder }) {
  // isBn is needed because the word order differs: Bengali names the services before the
  // percentage, English after it.
  const { t, isBn } = useTexts();
  // Takes the first entry of the setting. A missing setting, an empty list and 0 percent all end
  // in null, which also leaves out the plus sign before the text.
  const percent = order.settings.CashBackJsonInOtherServicesForSteadix?.[0]?.CashBackPercent;
  if (!percent) return null;
  return (
    <>
      <Icon name="plus" size={20} />
      <Explained
        title={{ en: `${percent}% Cashback`, bn: `${percent}% ক্যাশব্যাক` }}
        lead={{
          en: `Enjoy ${percent}% cashback on the following services, round the year`,
          bn: `নিচের সার্ভিসগুলোতে সারা বছর ${percent}% ক্যাশব্যাক পাওয়া যাবে`,
        }}
        points={services}
        style={styles.services}
      >
        <Text style={[sharedStyles.centeredText, { flexShrink: 1 }]}>
          {isBn && 'ক্লিনিং ও সার্ভিসিং এ '}
          <Text style={sharedStyles.mediumBoldText}>{percent}%</Text>
          {t({ en: ' Cashback on Cleaning and Servicing', bn: ' ক্যাশব্যাক' })}
        </Text>
        <Icon name="information-outline" size={20} color={COLOR_PRIMARY} />
      </Explained>
    </>
  );
}

const styles = StyleSheet.create({
  cashback: { alignItems: 'center' },
  services: { flexDirection: 'row', alignItems: 'center', gap: CONTENT_SPACING / 2, minHeight: 44 },
});
