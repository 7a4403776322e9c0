/*
 * Lists what the user was told, page by page, and reports it as seen once it has come. The paged
 * read feeds the list, and its dataUpdatedAt drives the effect that clears the unseen state here
 * and then tells the back end. A tapped row goes through notificationRoute, which picks the page
 * to open from the record and the session's user.
 */
import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { ask, usePages } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { forgetUnseen } from '#/api/notifications';
import { COLOR_BORDER, COLOR_PRIMARY } from '#/components/basics/colors';
import { Drawn } from '#/components/basics/Drawn';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { ListSkeleton } from '#/components/lists/ListSkeleton';
import { LoadedList } from '#/components/lists/LoadedList';
import { BottomNavBar } from '#/components/page/BottomNavBar';
import { Notice } from '#/components/page/Notice';
import { timeSince } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { openOver } from '#/navigation';
import type { NotificationRecord } from '#/records/home';
import { useNow } from '#/state/clock';
import { getSession } from '#/state/session';
import { notificationRoute } from './notificationRoute';

/** What the user was told, the newest first. What he has seen counts as read, also when it came meanwhile. */
export default function Notifications() {
  const { t } = useTexts();
  // The first callback builds each page's request, the second takes the rows out of an answer, and
  // countOf reads the total from it.
  const pages = usePages(
    ApiEndpoints.GET_NOTIFICATIONS,
    (pageno) => ({ pageno }),
    ({ Notifications }) => Notifications,
    { countOf: ({ TotalPage }) => TotalPage },
  );
  const { dataUpdatedAt } = pages;
  // Before the first answer dataUpdatedAt is falsy, so only forgetUnseen runs; each later load
  // runs both calls. A failed update is swallowed, because the list stays usable without it and
  // the next load sends it again.
  useEffect(() => {
    forgetUnseen();
    if (dataUpdatedAt) ask(ApiEndpoints.UPDATE_NOTIFICATIONS, {}).catch(() => {});
  }, [dataUpdatedAt]);
  return (
    <View style={sharedStyles.mainContainer}>
      <View style={sharedStyles.flex}>
        <LoadedList
          from={pages}
          rows={pages.rows}
          keyOf={({ Id }) => Id}
          empty={
            <Notice icon="bell-outline" text={t({ en: 'No notifications yet', bn: 'এখনও কোনো নোটিফিকেশন নেই' })} />
          }
          waiting={<ListSkeleton picture={36} row={[styles.row, { height: 104 }]} />}
        >
          {(notification) => <NotificationRow notification={notification} />}
        </LoadedList>
      </View>
      <BottomNavBar active="notifications" />
    </View>
  );
}

function open(notification: NotificationRecord) {
  // The session is read at the press, so the route fits the user of that moment. Without a route
  // the press does nothing.
  const route = notificationRoute(notification, getSession().userInfo);
  if (route) openOver(route);
}

function NotificationRow({ notification }: { notification: NotificationRecord }) {
  const { t, isBn } = useTexts();
  const { ImageIcon, Title, Description, CreatedOn, ReadByUser } = notification;
  const age = useNow(() => timeSince(CreatedOn, isBn));
  return (
    <Touchable onPress={() => open(notification)} style={styles.row}>
      <Image source={{ uri: ImageIcon }} style={styles.icon} />
      <View style={sharedStyles.flex}>
        {!!Title && <Text style={sharedStyles.mediumBoldText}>{Title}</Text>}
        {!!Description && Description !== Title && <Text>{Description}</Text>}
        <Text style={[sharedStyles.smallText, sharedStyles.subText]}>{age}</Text>
      </View>
      {!ReadByUser && <Drawn label={t({ en: 'new', bn: 'নতুন' })} style={styles.unread} />}
    </Touchable>
  );
}

/**
 * The icon's 36 is also the skeleton's picture size, and the skeleton borrows row; change them
 * together, or the list jumps when it arrives.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: CONTENT_SPACING,
    paddingBottom: CONTENT_SPACING,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_BORDER,
  },
  icon: { width: 36, height: 36, resizeMode: 'contain' },
  unread: { width: 9, height: 9, marginTop: 7, borderRadius: RADIUS.round, backgroundColor: COLOR_PRIMARY },
});
