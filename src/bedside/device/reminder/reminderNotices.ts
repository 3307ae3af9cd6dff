import { DateTime } from 'luxon';
import * as v from 'valibot';

import { appLocalization } from '#bedside/device-texts';
import { createDeepLinkingURIFromPageNameAndProps as linkTo } from '#core/navigation';
import { Notifications } from '#platform/notifications';
import { range, readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

/** The phone's: whoever signs in next must be able to take back what is still planned. */
const KEY = 'bedside.positionReminders';

/** The phone plans single notices only, so there are always a few. */
const PLANNED_SUNDAYS = 4;
const HOUR = 10;

const SUNDAY = 7;

const Notice = v.object({ id: v.string(), dueTime: v.number() });
type Notice = v.InferOutput<typeof Notice>;

async function readPlanned(): Promise<Notice[]> {
  return (await readStoredJson(KEY, v.array(Notice))) ?? [];
}

function store(notices: readonly Notice[]): Promise<void> {
  return notices.length === 0
    ? RivuzePersistentStorage.removeItem(KEY)
    : RivuzePersistentStorage.setItem(KEY, JSON.stringify(notices));
}

/** A tap opens the videos, of which one shows the right place. */
function getContent() {
  const uri = linkTo('main', 'Settings', 'NocturoTipsAndTricks');
  return {
    notificationInfo: { type: 'deeplinking', payload: { uri } },
    title: appLocalization.getString('position_reminder_notification_title'),
    body: appLocalization.getString('position_reminder_notification_body'),
  };
}

function schedule(dueTime: number): Notice {
  const scheduledDateTime = DateTime.fromMillis(dueTime);
  return { id: Notifications.scheduleNotification(getContent(), { scheduledDateTime }), dueTime };
}

function cancel({ id, dueTime }: Notice): void {
  const scheduledDateTime = DateTime.fromMillis(dueTime);
  Notifications.deleteScheduledNotification({ id, ...getContent() }, { scheduledDateTime });
}

function getNextTimes(): number[] {
  const now = DateTime.now();
  const reminderOn = (day: DateTime) => day.startOf('day').set({ hour: HOUR });
  const sunday = now.plus({ days: SUNDAY - now.weekday });
  const firstWeek = reminderOn(sunday) > now ? 0 : 1;
  return range(firstWeek, firstWeek + PLANNED_SUNDAYS).map((weeks) =>
    reminderOn(sunday.plus({ weeks })).toMillis(),
  );
}

/** Plans those that are missing, and takes back those of another time zone. */
export async function addNocturoPositionReminderNotification(): Promise<void> {
  const planned = await readPlanned();
  const times = getNextTimes();
  const kept = planned.filter(({ dueTime }) => times.includes(dueTime));
  const missing = times.filter((time) => !kept.some(({ dueTime }) => dueTime === time));
  if (missing.length === 0) return;

  const added = missing.map(schedule);
  try {
    await store([...kept, ...added]);
  } catch (error) {
    // Nobody could take them back later.
    added.forEach(cancel);
    throw error;
  }
  for (const notice of planned) if (!kept.includes(notice)) cancel(notice);
}

export async function deleteNocturoPositionReminderNotification(): Promise<void> {
  const planned = await readPlanned();
  if (planned.length === 0) return;
  planned.forEach(cancel);
  await store([]);
}
