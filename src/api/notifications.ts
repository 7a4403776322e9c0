import { notificationTypes } from '#/records/messageTypes';
import { useAuth } from '#/state/session';
import { changeAnswer, useRead, type ListOptions } from './calls';
import { ApiEndpoints } from './endpoints';

/** The user's newest notifications: how many he hasn't seen yet, and which of those tell that a job card waits for him. */
export function useNotifications({ fresh = true }: ListOptions = {}) {
  const isLoggedin = useAuth((session) => session.isLoggedin);
  const read = useRead(ApiEndpoints.GET_NOTIFICATIONS, { pageno: 1 }, { when: isLoggedin && fresh });
  const { Notifications, NewNotificationCount = 0 } = read.data ?? {};
  const jobCards =
    Notifications?.filter(({ TypeId, ReadByUser }) => TypeId === notificationTypes.jobCard && !ReadByUser) ?? [];
  return { unseen: NewNotificationCount, jobCards, jobCard: jobCards[0], readAt: read.dataUpdatedAt };
}

/** The user has opened his notifications. None counts as new until they are read again. */
export const forgetUnseen = () =>
  changeAnswer(ApiEndpoints.GET_NOTIFICATIONS, { pageno: 1 }, (known) => ({ ...known, NewNotificationCount: 0 }));
