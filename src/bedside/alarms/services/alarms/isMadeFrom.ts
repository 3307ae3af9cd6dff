import type { AlarmConfiguration, AlarmRecord } from '#bedside/contract';

import {
  extendAlarmTriggerWithTimeAndDate,
  getNextRinging,
  scheduleOf,
} from '../../times/alarmTimes';

const MINUTES = 'yyyy-MM-ddTHH:mm'.length;

/** A text with everything about an alarm that matters to the person whom it wakes. */
export function describeForm({ assets, extensions, trigger }: AlarmConfiguration): string {
  const { scheduledTime, recurrence } = trigger;
  const minute = scheduledTime.slice(0, MINUTES);
  return JSON.stringify([
    recurrence
      ? [
          minute.split('T')[1],
          recurrence.freq,
          recurrence.byDay?.toSorted() ?? [],
          recurrence.interval ?? 1,
        ]
      : minute,
    assets.map(({ assetId, type }) => [type, assetId]),
    // The service may only list the extensions that are on.
    extensions.flatMap(({ name, enablement }) => (enablement === 'ENABLED' ? name : [])).toSorted(),
  ]);
}

/** The same text for a stored alarm. */
export const describeFormOf = ({
  assets,
  extensions,
  trigger: { date, timeOfDay, recurrence },
}: AlarmRecord): string =>
  describeForm({
    assets,
    extensions,
    trigger: { scheduledTime: `${date}T${timeOfDay}`, recurrence },
  });

const nextRingingOf = (alarm: AlarmRecord) =>
  getNextRinging(scheduleOf(extendAlarmTriggerWithTimeAndDate(alarm)))?.toMillis();

/** Whether this alarm is the one that was requested. */
export function isMadeFrom(alarm: AlarmRecord, configuration: AlarmConfiguration): boolean {
  const { scheduledTime, recurrence } = configuration.trigger;
  const [date = '', timeOfDay = ''] = scheduledTime.split('T');
  const trigger = { ...alarm.trigger, date, timeOfDay, recurrence };
  return (
    describeFormOf(alarm) === describeForm(configuration) &&
    // A repeating alarm may begin weeks later, so the next ringing is compared.
    nextRingingOf(alarm) === nextRingingOf({ ...alarm, trigger })
  );
}
