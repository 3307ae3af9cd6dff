import type { AlarmConfiguration, AlarmRecord } from '#bedside/contract';

import {
  extendAlarmTriggerWithTimeAndDate,
  getNextRinging,
  scheduleOf,
} from '../../times/alarmTimes';

const MINUTES = 'yyyy-MM-ddTHH:mm'.length;

/** What makes two alarms the same for whoever is woken by them, as text. */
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
    // The service may tell only of those that are on.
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

/** Whether the service keeps under this alarm what it was asked to. */
export function isMadeFrom(alarm: AlarmRecord, configuration: AlarmConfiguration): boolean {
  const { scheduledTime, recurrence } = configuration.trigger;
  const [date = '', timeOfDay = ''] = scheduledTime.split('T');
  const trigger = { ...alarm.trigger, date, timeOfDay, recurrence };
  return (
    describeFormOf(alarm) === describeForm(configuration) &&
    // One that repeats in the same way may begin weeks later.
    nextRingingOf(alarm) === nextRingingOf({ ...alarm, trigger })
  );
}
