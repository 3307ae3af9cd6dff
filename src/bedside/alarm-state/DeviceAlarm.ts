import type { DateTime } from 'luxon';

import type { AlarmRecord } from '#bedside/contract';

/** When an alarm rings, in the device's zone. */
export interface AlarmTrigger extends Readonly<AlarmRecord['trigger']> {
  /**
   * The day and time of the record. For a repeating alarm the date has no meaning, and the time is
   * that of `timeOfDay`. Invalid if the application can't read the zone or the date.
   */
  readonly timeAndDateInTZ: DateTime;
}

/** An alarm in the application's form. */
export interface DeviceAlarm extends Readonly<Omit<AlarmRecord, 'trigger'>> {
  readonly trigger: AlarmTrigger;
}
