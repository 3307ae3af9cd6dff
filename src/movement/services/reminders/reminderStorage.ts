import { DateTime } from 'luxon';
import * as v from 'valibot';

import { describeError, readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

import { log } from '../../common/log';

/** The phone's: whoever signs in next finds what is still pending of the person before. */
const SCHEDULED_KEY = 'brask-scheduled-adherence-notifications';

const Reminder = v.object({
  /** The phone's id for the notice. */
  id: v.string(),
  title: v.string(),
  body: v.string(),
  scheduledDateTime: v.pipe(
    v.string(),
    v.transform((text) => DateTime.fromISO(text)),
    v.check((time) => time.isValid),
  ),
});
export type ScheduledReminder = v.InferOutput<typeof Reminder>;

const Entries = v.array(v.tuple([v.string(), Reminder]));

/** By their keys, in the order in which they were scheduled. What can't be read counts as none. */
export async function getScheduledNotificationsStore(): Promise<Map<string, ScheduledReminder>> {
  try {
    return new Map(await readStoredJson(SCHEDULED_KEY, Entries));
  } catch (error) {
    log.error(`The scheduled reminders can't be read: ${describeError(error)}`);
    return new Map();
  }
}

/** Rejects if they weren't stored: nobody could take them back then. */
export async function updateScheduledNotificationsStore(
  reminders: ReadonlyMap<string, ScheduledReminder>,
): Promise<void> {
  if (reminders.size === 0) await RivuzePersistentStorage.removeItem(SCHEDULED_KEY);
  else await RivuzePersistentStorage.setItem(SCHEDULED_KEY, JSON.stringify([...reminders]));
}
