import { BehaviorSubject } from 'rxjs';

import { NativeNotifications } from '#platform/notifications';
import { describeError } from '#platform/utilities';

import { isOrvelSolvy } from '../deviceQueries';
import { log } from '../log';
import { getNocturoPositionReminderSettingValue } from './positionReminder';

const counts = new BehaviorSubject({ enabled: 0, visible: 0 });
let recounts = 0;

async function isReminderShown(): Promise<boolean> {
  const status = await NativeNotifications.getNotificationAuthorizationStatus();
  return status !== 'Denied' && getNocturoPositionReminderSettingValue();
}

async function count() {
  if (!(await isOrvelSolvy())) return { enabled: 0, visible: 0 };
  return { enabled: (await isReminderShown()) ? 1 : 0, visible: 1 };
}

async function recount(): Promise<void> {
  recounts += 1;
  const own = recounts;
  try {
    const counted = await count();
    if (own === recounts) counts.next(counted);
  } catch (error) {
    log.error(`The notification settings were not counted: ${describeError(error)}`);
  }
}

/** How many of the bedside device's notifications are on and can show. `next()` counts again. */
export const nocturoNotificationSettingsCountBehaviorSubject = Object.assign(
  counts.asObservable(),
  { next: () => void recount() },
);
