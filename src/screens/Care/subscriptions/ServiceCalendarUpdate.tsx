/*
 * Shows the services of one yearly order and lets their days be moved. The children of the parent
 * order are read, picked days collect in the edit state by order number, and saving reads the
 * children afresh so that what is sent rests on the newest list. The merged list then replaces the
 * answer the screen was drawn from. Tapping a row puts its child into `open`, which decides
 * whether the day picker shows and whose day it changes.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { ask, changeAnswer, readNow, useRead } from '#/api/calls';
import { useServedVehicles } from '#/api/customers';
import { ApiEndpoints } from '#/api/endpoints';
import { useEdit } from '#/api/useEdit';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { DayPicker } from '#/components/fields/DayPicker';
import { FormPage } from '#/components/page/FormPage';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { longDate, paperDay, parseDate, slashedDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { open as openRoute, useParams } from '#/navigation';
import type { ServiceCalendarUpdateParams } from '#/navigation/params/care';
import { newYearRoute } from '#/navigation/services';
import { endOfYear, type CalendarChildRequest } from '#/records/subscriptions';
import { useToday } from '#/state/clock';
import { showToast } from '#/state/toast';

/** Covers last all year: nobody moves their days, and help on the road has none. */
const ROADSIDE_HELP = 61;
/**
 * Rows with these service ids can't be pressed and carry no edit icon, even while they aren't
 * over.
 */
const fixed = [ROADSIDE_HELP, 183, 194];

/** What is said of each service's day, by the number of its order. */
const byOrder = (children: CalendarChildRequest[], say: (day: string) => string): Record<string, string> =>
  Object.fromEntries(children.map(({ serviceRequestId, deliveryDate }) => [serviceRequestId, say(deliveryDate)]));

/** The days on which a year's services are due; each can be moved. */
export default function ServiceCalendarUpdate() {
  const { t } = useTexts();
  const today = useToday();
  const { id, customerPhone } = useParams('ServiceCalendarUpdate');
  const { GET_SERVICE_CALENDAR_CHILD_FOR_UPDATE: childrenOf, UPDATE_SERVICE_CALENDER } = ApiEndpoints;
  // The 0 only fills the type while there is no id, since the read is then switched off by `when`.
  // The first read, the fresh read and the changed answer must share this question, or the saved
  // days would land under another list.
  const question = { parentServiceRequestId: id ?? 0 };
  const read = useRead(childrenOf, question, { when: !!id });
  const children = read.data?.childServiceRequests ?? [];
  const [open, setOpen] = useState<CalendarChildRequest | null>(null);
  const nameOf = ({ serviceNameInBangla, serviceNameInEnglish }: CalendarChildRequest) =>
    t({ en: serviceNameInEnglish, bn: serviceNameInBangla });
  const overText = (child: CalendarChildRequest) => {
    const which = `${nameOf(child)}, ${paperDay(child.deliveryDate, 'MMMM Do YYYY')}`;
    return t({ en: `${which}: this is over already`, bn: `${which}: এটি আগেই শেষ হয়েছে` });
  };
  const stored = byOrder(children, (day) => day);
  // The handler relies on `moved` holding just the changed days, by order number: it counts its
  // keys to tell whether anything was saved.
  const { answers, answer, isChanged, save, isSaving } = useEdit(['order', id, 'days'], stored, async (moved) => {
    // A service may have ended since the screen was loaded, so `isOver` is judged by this fresh
    // list and not by `children`.
    const now = (await readNow(childrenOf, question)).childServiceRequests ?? [];
    // A child that is over keeps its stored day even if it was moved. For the others, a missing
    // entry in `moved` falls through `||` to the stored day.
    const childServiceRequests = now.map((child) => ({
      ...child,
      deliveryDate: (!child.isOver && moved[child.serviceRequestId]) || child.deliveryDate,
    }));
    // The days of all children are sent, moved or not. Only this copy is slashed;
    // `childServiceRequests` keeps the days as they were, since the screen goes on parsing and
    // comparing them.
    const days = byOrder(childServiceRequests, (day) => slashedDay(parseDate(day)));
    await ask(UPDATE_SERVICE_CALENDER, { serviceCalendarUpdateValues: JSON.stringify(days) });
    // Stands after the request on purpose: if that rejects, the shown list keeps its old days.
    changeAnswer(childrenOf, question, () => ({ childServiceRequests }));
    // Moves that were dropped because their service is over. With two days moved and one of them
    // over, 1 < 2 holds, so the toast says that it was updated and names the other; with both
    // over, 2 < 2 fails and only the lines about what is over remain.
    const over = now.filter(({ isOver, serviceRequestId }) => isOver && moved[serviceRequestId]);
    const isSaved = over.length < Object.keys(moved).length;
    const said = [...(isSaved ? [t('s_calendar:updated')] : []), ...over.map(overText)];
    showToast(said.join('\n'), over.length ? 'warning' : 'success');
  });
  // A day picked but not yet saved wins over the stored one.
  const dayOf = (child: CalendarChildRequest) => answers[child.serviceRequestId] ?? child.deliveryDate;

  // The days that are over can't be chosen: whoever moves one of them begins today.
  const planned = open ? parseDate(dayOf(open)) : undefined;
  // One group for each service, in the order in which the services first appear. Each id comes
  // from a child, so a group has at least one, and `group[0]!` relies on that.
  const groups = [...new Set(children.map(({ serviceId }) => serviceId))].map((serviceId) =>
    children.filter((child) => child.serviceId === serviceId),
  );
  // Built on every render, even from the empty list, but it is only an element: `Validity` and its
  // reads don't run until it is placed inside `Loaded`.
  const form = (
    <FormPage
      isFrozen={isSaving}
      footer={<PositiveButton text={t('s_calendar:btn')} disabled={!isChanged} isLoading={isSaving} onPress={save} />}
    >
      <Validity id={id} customerPhone={customerPhone} of={children} />
      {groups.map((group) => (
        <View key={group[0]!.serviceId} style={styles.group}>
          <Heading>{nameOf(group[0]!)}</Heading>
          {group.map((child) => (
            <DatedService
              key={child.serviceRequestId}
              child={child}
              day={dayOf(child)}
              isMoved={dayOf(child) !== child.deliveryDate}
              onPress={() => setOpen(child)}
            />
          ))}
          <Text style={sharedStyles.subText}>{t('s_calendar:date_update')}</Text>
        </View>
      ))}
      <DayPicker
        title={open ? nameOf(open) : ''}
        visibility={!!open}
        day={planned && planned < today ? today : planned}
        min={today}
        onPick={(day) => open && answer({ [open.serviceRequestId]: day })}
        onRequestClose={() => setOpen(null)}
      />
    </FormPage>
  );
  return (
    <Loaded from={read} empty={<Notice text="No data found" />}>
      {({ childServiceRequests }) => childServiceRequests && form}
    </Loaded>
  );
}

interface DatedProps {
  child: CalendarChildRequest;
  day: string;
  /**
   * True while the day shown differs, as a string, from the stored one.
   */
  isMoved: boolean;
  onPress: () => void;
}

/**
 * One row of a group. For help on the road the day is left out, though the row stays; the border
 * of a moved day takes precedence over the grey of a past one.
 */
function DatedService({ child: { serviceId, serviceIcon, isOver }, day, isMoved, onPress }: DatedProps) {
  const isFixed = isOver || fixed.includes(serviceId);
  const today = useToday();
  // A day that can't be parsed counts as today, and today isn't before itself, so such a row turns
  // grey only through `isOver`.
  const isPast = isOver || (parseDate(day) ?? today) < today;
  return (
    <Touchable
      disabled={isFixed}
      onPress={onPress}
      style={[
        sharedStyles.row,
        sharedStyles.card,
        isMoved ? { borderColor: COLOR_PRIMARY } : isPast && sharedStyles.bgGray,
      ]}
    >
      <Image source={{ uri: serviceIcon }} style={styles.icon} />
      <Text style={[sharedStyles.mediumText, sharedStyles.flex]}>
        {serviceId !== ROADSIDE_HELP && paperDay(day, 'MMMM Do YYYY')}
      </Text>
      {!isFixed && <Icon name="square-edit-outline" size={20} color={COLOR_PRIMARY} />}
    </Touchable>
  );
}

interface ValidityProps extends ServiceCalendarUpdateParams {
  of: CalendarChildRequest[];
}

/** Until when the year lasts: it began when its services were ordered. Then it can be renewed. */
function Validity({ id, customerPhone, of: children }: ValidityProps) {
  const { t, isBn } = useTexts();
  const { vehicles = [] } = useServedVehicles();
  // Without a match there is no vehicle to build the renewal route from, so the button stays
  // hidden.
  const vehicle = vehicles.find(({ ServiceCalendarId }) => ServiceCalendarId === id);
  const today = useToday();
  // The lowest number stands for the first order: of 812, 805 and 830 it takes 805. Without
  // children the result is Infinity, which is why the read below depends on their count.
  const requestid = Math.min(...children.map(({ serviceRequestId }) => serviceRequestId));
  const question = { requestid, pageNumber: 1 };
  const first = useRead(ApiEndpoints.GET_MY_ORDERS, question, { when: children.length > 0 }).data?.OrderList?.[0];
  const end = endOfYear(first?.RequestTime);
  // English puts "till" before the date, Bangla its word after it, hence the suffix. The dots
  // stand in until the order's time is known.
  const endText = end ? ` ${longDate(end)}${isBn ? ' পর্যন্ত' : ''}` : '...';
  return (
    <View style={[sharedStyles.row, sharedStyles.card, sharedStyles.chosen]}>
      <Icon name="shield-check" color={COLOR_PRIMARY} />
      <Text style={[sharedStyles.mediumBoldText, sharedStyles.flex]}>
        {t({ en: 'Subscription valid till', bn: 'সাবস্ক্রিপশন এর মেয়াদ' }) + endText}
      </Text>
      {vehicle && end && end <= today && (
        <Touchable onPress={() => openRoute(newYearRoute(vehicle, customerPhone))} style={styles.renew}>
          <Text style={[sharedStyles.mediumBoldText, sharedStyles.touchableText]}>
            {t({ en: 'Renew', bn: 'রিনিউ করুন' })}
          </Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: CONTENT_SPACING / 2 },
  renew: { minHeight: 44, justifyContent: 'center' },
  icon: { width: 30, height: 30, resizeMode: 'contain' },
});
