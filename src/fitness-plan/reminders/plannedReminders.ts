import { DateTime } from 'luxon';
import * as v from 'valibot';

import { createDeepLinkingURIFromPageNameAndProps as linkTo } from '#core/navigation';
import { PfpLog, StorageKey } from '#fitness-plan/base';
import { Notifications } from '#platform/notifications';
import { describeError, readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

/** Where a tap leads. */
const TARGETS = ['BODY_SCAN', 'MOVEMENT_ASSESSMENT', 'FITNESS_HUB_PAGE'] as const;
export type ReminderTarget = (typeof TARGETS)[number];

const PlannedReminder = v.object({
  /** The phone's id for the notice. */
  id: v.string(),
  type: v.string(),
  target: v.picklist(TARGETS),
  title: v.string(),
  body: v.string(),
  /** In epoch milliseconds. */
  dueTime: v.number(),
});
export type PlannedReminder = v.InferOutput<typeof PlannedReminder>;
export type Reminder = Omit<PlannedReminder, 'id'>;

const KEY = StorageKey.pfpScheduledNotifications;

/** Rejects when the storage fails. */
export const readPlannedReminders = async (): Promise<readonly PlannedReminder[]> =>
  (await readStoredJson(KEY, v.array(PlannedReminder))) ?? [];

export const storePlannedReminders = (reminders: readonly PlannedReminder[]): Promise<void> =>
  reminders.length === 0
    ? RivuzePersistentStorage.removeItem(KEY)
    : RivuzePersistentStorage.setItem(KEY, JSON.stringify(reminders));

const linkOf = (target: ReminderTarget): string =>
  target === 'FITNESS_HUB_PAGE'
    ? linkTo('main', 'hub', 'FitnessHubPage')
    : linkTo('main', 'hub', 'PFPNotificationArrivalPage', { notificationAction: target });

/** As the phone's notices take it. */
const toNotice = ({ title, body, target, dueTime }: Reminder) =>
  [
    { title, body, notificationInfo: { type: 'deeplinking', payload: { uri: linkOf(target) } } },
    { scheduledDateTime: DateTime.fromMillis(dueTime) },
    {
      notificationDomain: 'PFP',
      notificationCategory: target === 'FITNESS_HUB_PAGE' ? 'workout_cta' : 'assessment_cta',
    },
  ] as const;

/** Answers the phone's id for the notice, which nobody has noted yet. */
export const schedule = (reminder: Reminder): string =>
  Notifications.scheduleNotification(...toNotice(reminder));

/** One that can't be taken back holds up no other. */
export function cancel(reminder: PlannedReminder): void {
  const { id } = reminder;
  const [content, ...rest] = toNotice(reminder);
  try {
    Notifications.deleteScheduledNotification({ id, ...content }, ...rest);
  } catch (error) {
    PfpLog.error(`The reminder ${id} can't be taken back: ${describeError(error)}`);
  }
}

/** Plans one more, and writes it down at once: nobody could take it back otherwise. */
export async function addReminder(
  planned: readonly PlannedReminder[],
  reminder: Reminder,
): Promise<readonly PlannedReminder[]> {
  const added = { id: schedule(reminder), ...reminder };
  const all = [...planned, added];
  try {
    await storePlannedReminders(all);
  } catch (error) {
    cancel(added);
    throw error;
  }
  return all;
}
