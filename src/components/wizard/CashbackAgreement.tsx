/*
 * Shows the agreement for an early payment: general points, a letter with the amount and the
 * promised day, and the conditions for refund and cashback. The values are worked out first, some
 * already wrapped in Bold, and then set into a Bangla or an English text. The titles and the first
 * two points come from the text keys, but the letter and the conditions are written out here once
 * per language, so a change to their terms has to be made in both branches.
 */
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { useIsServing, useServedVehicles } from '#/api/customers';
import { CheckedText } from '#/components/basics/CheckedText';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { dayText, longDate, paperDay, parseDate, shortDate } from '#/i18n/dates';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { serviceName, type ServiceRecord } from '#/records/services';
import { useToday } from '#/state/clock';
import { useAuth } from '#/state/session';

interface Props {
  service: ServiceRecord | undefined;
  /**
   * The amount paid, in taka; the letter only formats it and reckons nothing from it.
   */
  pays: number;
  /**
   * The full cashback in percent. The conditions show half of it.
   */
  percent: number;
  /**
   * The day promised for the service; without one, the letter names today.
   */
  date: string | null;
}

/** What Torvana promises to whoever pays early, and what happens if that comes to nothing. */
export function CashbackAgreement({ service, pays, percent, date }: Props) {
  const { t, isBn } = useTexts();
  const isServing = useIsServing();
  const { vehicles } = useServedVehicles();
  const ownName = useAuth(({ userInfo }) => userInfo?.Name);
  // While staff serve somebody, the letter addresses the owner of the first served vehicle, and
  // never falls back to the name of the staff member who is signed in. An empty name counts as
  // none, so the general form of address takes its place in either case.
  const name = (isServing ? vehicles?.[0]?.CarOwnerName : ownName) || t({ en: 'Sir/Madam', bn: 'গ্রাহক' });
  // Stays empty until the service is there, and the sentence then reads on without its name.
  const ordered = service ? t(serviceName(service)) : '';
  const day = useToday();
  // The letter dates the payment by the current day, as no payment date is passed in.
  const today = <Bold>{shortDate(day, isBn)}</Bold>;
  const served = parseDate(date) ?? day;
  // Bangla has its own long form of the date. English goes through dayText first, since paperDay
  // takes the day as text together with a pattern: day, month in full, year.
  const promised = <Bold>{isBn ? longDate(served, isBn) : paperDay(dayText(served), 'D MMMM YYYY')}</Bold>;
  // Not rounded: 10 gives 5%, and 5 gives 2.5%.
  const half = <Bold>{percent / 2}%</Bold>;
  return (
    <>
      <Heading>{t('agreement:title')}</Heading>
      <View style={{ gap: CONTENT_SPACING / 2 }}>
        <CheckedText>{t('agreement:item1')}</CheckedText>
        <CheckedText>{t('agreement:item2')}</CheckedText>
      </View>
      {isBn ? (
        <View style={{ gap: CONTENT_SPACING / 2 }}>
          <Text>সন্মানিত {name},</Text>
          <Text>
            তোরভানা আপনার পেমেন্ট <Bold>{taka(pays, '৳ ')}</Bold> বুঝে পেয়েছে {today} এ। এর বিনিময়ে আপনার {ordered}{' '}
            সার্ভিসটি (Order#123456) {promised} থেকে সর্বোচ্চ 3 দিনের ভেতর ডেলিভার করতে তোরভানা প্রতিশ্রুতিবদ্ধ। এই 3 দিন সময়
            নেয়া হচ্ছে যেকোন অনিশ্চিত পরিস্থিতিকে মাথায় রেখে।
          </Text>
        </View>
      ) : (
        <View style={{ gap: CONTENT_SPACING / 2 }}>
          <Text>Dear {name},</Text>
          <Text>
            Torvana received your payment <Bold>{taka(pays, 'BDT ')}</Bold> on {today}. In exchange, Torvana is
            committed to deliver your {ordered} Service (Order#123456) on {promised} to within next 3 days. These extra
            3 days is taken only just to cover any uncertainty.
          </Text>
        </View>
      )}
      <Heading>{t('conditions:title')}</Heading>
      {isBn ? (
        <View style={{ gap: CONTENT_SPACING / 2 }}>
          <CheckedText>
            তোরভানা তার নিজস্ব সমস্যার কারণে কোন কারণে প্রতিশ্রুত সময়ে সার্ভিস ডেলিভারি না করতে পারলে ফুল পেমেন্ট সাথে সাথে ফেরত
            দেবে (ক্যাশ অথবা ব্যাঙ্ক ট্রান্সফার), সাথে দেয়া হবে {half} ক্যাশব্যাক।
          </CheckedText>
          <CheckedText>
            আপনি কোন কারণে অর্ডার বাতিল করতে চাইলে ফুল পেমেন্ট ফেরত দেয়া হবে <Bold>১৫</Bold> কর্মদিবসের ভেতর,{' '}
            <Bold>2.5%</Bold> বাদ দিয়ে (যদি পেমেন্ট গেটওয়ের মাধ্যমে পেমেন্ট করা হয়)।
          </CheckedText>
        </View>
      ) : (
        <View style={{ gap: CONTENT_SPACING / 2 }}>
          <CheckedText>
            If for any reason Torvana fails to deliver the service on the promised dates, a full refund will be made
            (Cash or Bank transfer) instantly with {half} cashback.
          </CheckedText>
          <CheckedText>
            If you want to cancel the order, full payment will be refunded within <Bold>15</Bold> working days, after
            subtracting <Bold>2.5%</Bold> (If you pay through gateway)
          </CheckedText>
        </View>
      )}
    </>
  );
}

/**
 * Meant to stand inside another Text, where it flows on within the sentence and only changes the
 * weight.
 */
const Bold = (props: PropsWithChildren) => <Text style={sharedStyles.defaultBoldText} {...props} />;
