import { DateTime } from 'luxon';

import { bedsideLocalization } from '#bedside/strings';
import { createDeepLinkingURIFromPageNameAndProps as linkTo } from '#core/navigation';
import { createPlannedNotices } from '#platform/notifications';
import { range } from '#platform/utilities';

const notices = createPlannedNotices('bedside.positionReminders');

/**
 * How many Sundays to plan. The phone only plans single notifications, so there are always a few.
 */
const PLANNED_SUNDAYS = 4;
const HOUR = 10;

const SUNDAY = 7;

/** Creates a notification. A tap opens the videos, one of which shows the right position. */
const toNotice = (dueTime: number) => ({
  title: bedsideLocalization.getString('position_reminder_notification_title'),
  body: bedsideLocalization.getString('position_reminder_notification_body'),
  dueTime,
  uri: linkTo('main', 'Settings', 'NocturoTipsAndTricks'),
});

function getNextTimes(): number[] {
  const now = DateTime.now();
  const reminderOn = (day: DateTime) => day.startOf('day').set({ hour: HOUR });
  const sunday = now.plus({ days: SUNDAY - now.weekday });
  const firstWeek = reminderOn(sunday) > now ? 0 : 1;
  return range(firstWeek, firstWeek + PLANNED_SUNDAYS).map((weeks) =>
    reminderOn(sunday.plus({ weeks })).toMillis(),
  );
}

/** Plans the missing notifications, and removes those of another time zone. */
export const addNocturoPositionReminderNotification = (): Promise<void> =>
  notices.replace(() => getNextTimes().map(toNotice));

export const deleteNocturoPositionReminderNotification = (): Promise<void> => notices.withdrawAll();
