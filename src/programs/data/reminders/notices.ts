import { DateTime } from 'luxon';
import * as v from 'valibot';

import { Notifications } from '#platform/notifications';
import { readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

/** The phone's: whoever signs in next must be able to take back what is still planned. */
const KEY = 'programs.reminders';

const PlannedNotice = v.object({
  /** The phone's id for it. */
  id: v.string(),
  /** In epoch milliseconds. */
  dueTime: v.number(),
  experimentInstanceId: v.string(),
  title: v.string(),
  body: v.string(),
  /** The link to the program. */
  uri: v.string(),
});
export type PlannedNotice = v.InferOutput<typeof PlannedNotice>;
export type Notice = Omit<PlannedNotice, 'id'>;

/** Those that are still to come. */
export async function readPlannedNotices(): Promise<PlannedNotice[]> {
  const stored = (await readStoredJson(KEY, v.array(PlannedNotice))) ?? [];
  return stored.filter(({ dueTime }) => dueTime > Date.now());
}

export const storePlannedNotices = (notices: readonly PlannedNotice[]): Promise<void> =>
  notices.length === 0
    ? RivuzePersistentStorage.removeItem(KEY)
    : RivuzePersistentStorage.setItem(KEY, JSON.stringify(notices));

const toContent = ({ title, body, uri }: Notice) => ({
  title,
  body,
  notificationInfo: { type: 'deeplinking', payload: { uri } },
});
const toSchedule = ({ dueTime }: Notice) => ({ scheduledDateTime: DateTime.fromMillis(dueTime) });

export const schedule = (notice: Notice): PlannedNotice => ({
  id: Notifications.scheduleNotification(toContent(notice), toSchedule(notice)),
  ...notice,
});

export const cancel = (notice: PlannedNotice): void =>
  Notifications.deleteScheduledNotification(
    { id: notice.id, ...toContent(notice) },
    toSchedule(notice),
  );
