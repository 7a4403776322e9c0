/*
 * Shows a driver's plan with its fee and remaining days, and below it the driver's referral code
 * with the means to pass it on. OneDriver finds the driver by the id in the parameters, and Plan
 * and Invitation are drawn from that record independently of each other. Renewing leads to another
 * screen, whereas inviting happens here: GuestPicker collects the guests, Invitation keeps them,
 * and one request sends them all together with the code.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ApiEndpoints } from '#/api/endpoints';
import { useSend } from '#/api/useSend';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { COLOR_BORDER, COLOR_PRIMARY } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { Scroller } from '#/components/page/Scroller';
import { copy } from '#/device/clipboard';
import { clock, daysBetween, parseDate } from '#/i18n/dates';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { navigate, useParams } from '#/navigation';
import type { DriverRecord } from '#/records/drivers';
import { sxPlan } from '#/records/monitoring';
import { useNow } from '#/state/clock';
import { useSettings } from '#/state/session';
import { showToast } from '#/state/toast';
import { perMonth, perYear } from '../monitoring/Figure';
import { OneDriver } from '../OneDriver';
import { invitesOf, type Guest } from './contacts';
import { GuestPicker } from './GuestPicker';

/** What the monitoring of a driver costs and how long it lasts, and how to make it last longer. */
export default function TripOption() {
  const { driverId } = useParams('tripOption');
  return (
    <OneDriver id={driverId}>
      {(driver) => (
        <Scroller contentContainerStyle={styles.page}>
          <Plan driver={driver} />
          <Invitation code={driver.ReferralCode} />
        </Scroller>
      )}
    </OneDriver>
  );
}

function Plan({ driver }: { driver: DriverRecord }) {
  const { t } = useTexts();
  const { Id: id, SteadixCustomerFee, SteadixSubscriptionPlan: plan, SteadixExpiryDate } = driver;
  // Without a date that can be read there is no end, and the days below become NaN.
  const end = parseDate(SteadixExpiryDate);
  // NaN stands for an unknown end and hides the line about it. A plain truth test wouldn't do
  // there, because 0 days is a real value that has to be shown.
  const days = useNow(() => (end ? daysBetween(clock(), end) : NaN));
  // Every plan but the monthly one gets the yearly text here, the trial too; the trial is sorted
  // out where the text is drawn.
  const period = plan === sxPlan.monthly ? perMonth : perYear;
  return (
    <View style={[styles.part, styles.plan]}>
      <Heading>{t({ en: 'Your Plan', bn: 'আপনার প্ল্যান' })}</Heading>
      <Text style={sharedStyles.textHeading}>{taka(SteadixCustomerFee)}</Text>
      <Text style={sharedStyles.subText}>
        {t(plan === sxPlan.trial ? { en: 'Free Trial', bn: 'ফ্রি ট্রায়াল' } : period)}
      </Text>
      {!Number.isNaN(days) && (
        <Text style={sharedStyles.mediumBoldText}>
          {t({ en: 'Expiring in: ', bn: 'মেয়াদ শেষ হবে: ' })}
          <Text style={[sharedStyles.mediumBoldText, sharedStyles.textBrand]}>
            {t({ en: `${days} days`, bn: `${days} দিন পরে` })}
          </Text>
        </Text>
      )}
      <View style={styles.button}>
        <PositiveButton
          showNextIcon
          text={t({ en: 'Renew Now', bn: 'রিনিউ করুন' })}
          onPress={() => navigate('Pilotra', { id, isRenewing: true })}
        />
      </View>
    </View>
  );
}

/** Others who subscribe with the driver's code make his own monitoring last longer. */
function Invitation({ code }: { code: string | null }) {
  const { t } = useTexts();
  // If the settings name no bonus, only the promise of extra days is left out. The code and the
  // invitation stay.
  const { YearlyRefrralBonusDaysForSteadix: days } = useSettings();
  const [isOpen, setOpen] = useState(false);
  // Kept here and not in the picker, which is taken away when it closes. So the choice is still
  // there when it is opened again, also after an invitation that failed.
  const [guests, choose] = useState<Guest[]>([]);
  const { send, isSending } = useSend(ApiEndpoints.SHARE_REFERRAL_CODE, ['driver', code, 'invitation']);
  // Stands after the hooks, which must run in the same order in every render. The functions below
  // don't inherit the check in their types, hence their code! with an exclamation mark.
  if (!code) return null;

  async function copyCode() {
    const copied = t({ en: `'${code}' Copied to clipboard`, bn: 'কপি হয়েছে' });
    // Success is told only if copying reports it; otherwise nothing is said.
    if (await copy(code!)) showToast(copied, 'success');
  }
  function invite() {
    // The picker closes before the request is sent, so the progress is seen on the invite button
    // of the page, which loads meanwhile.
    setOpen(false);
    // PhoneList is a single text with JSON in it, not a list.
    const sent = { PhoneList: JSON.stringify(invitesOf(guests)), ReferralCode: code! };
    send(
      sent,
      () => {
        // The guests are forgotten only after success. On failure they stay chosen, and the
        // invitation can be sent again without picking them anew.
        choose([]);
        showToast(t({ en: 'Invitation sent successfully', bn: 'ইনভাইটেশন সফলভাবে পাঠানো হয়েছে' }), 'success');
      },
      () => showToast(t(notSent)),
    );
  }
  return (
    <View style={styles.part}>
      {!!days && (
        <>
          <Heading style={sharedStyles.centeredText}>
            {t({ en: `Increase subscription by ${days} days`, bn: `${days} দিন মেয়াদ বাড়িয়ে নিন` })}
          </Heading>
          <Text style={sharedStyles.centeredText}>
            {t({
              en: `For each yearly signup invited by you, your subscription will be increased by ${days} days`,
              bn: `আপনি যাদেরকে ইনভাইট করবেন, তাঁদের প্রত্যেকের বাৎসরিক সাইন আপের জন্য আপনি পাবেন ${days} দিন করে অতিরিক্ত মেয়াদ`,
            })}
          </Text>
        </>
      )}
      <Touchable onPress={copyCode} style={styles.code}>
        <Text style={sharedStyles.mediumBoldText}>
          CODE: <Text style={[sharedStyles.mediumBoldText, sharedStyles.textBrand]}>{code}</Text>
        </Text>
        <Icon name="content-copy" size={20} color={COLOR_PRIMARY} />
      </Touchable>
      <View style={styles.button}>
        <NeutralButton icon="gift" text={t('steadix:invite')} isLoading={isSending} onPress={() => setOpen(true)} />
      </View>
      {isOpen && <GuestPicker chosen={guests} onChange={choose} onInvite={invite} onClose={() => setOpen(false)} />}
    </View>
  );
}

const notSent = { en: 'Sorry, invitation sending failed', bn: 'দুঃখিত, ইনভাইটেশন পাঠানো সফল হয় নি' };

const styles = StyleSheet.create({
  page: { padding: CONTENT_SPACING, gap: CONTENT_SPACING },
  part: { alignItems: 'center', gap: CONTENT_SPACING, paddingBottom: 1.5 * CONTENT_SPACING },
  plan: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: COLOR_BORDER },
  button: { flexDirection: 'row', alignSelf: 'stretch' },
  code: { flexDirection: 'row', alignItems: 'center', gap: CONTENT_SPACING / 2, minHeight: 44 },
});
