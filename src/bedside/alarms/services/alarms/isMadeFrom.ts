import type { AlarmConfiguration, AlarmRecord } from '#bedside/contract';

const MINUTES = 'yyyy-MM-ddTHH:mm'.length;

/** What makes two alarms the same for whoever is woken by them, as text. */
function describe({ assets, extensions, trigger }: AlarmConfiguration): string {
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

/** Whether the service keeps under this alarm what it was asked to. */
export function isMadeFrom(
  { assets, extensions, trigger: { date, timeOfDay, recurrence } }: AlarmRecord,
  configuration: AlarmConfiguration,
): boolean {
  const trigger = { scheduledTime: `${date}T${timeOfDay}`, recurrence };
  return describe({ assets, extensions, trigger }) === describe(configuration);
}
