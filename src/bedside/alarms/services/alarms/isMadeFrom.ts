import type { AlarmConfiguration, AlarmRecord } from '#bedside/contract';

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

/** Whether the service keeps under this alarm what it was asked to. */
export const isMadeFrom = (alarm: AlarmRecord, configuration: AlarmConfiguration): boolean =>
  describeFormOf(alarm) === describeForm(configuration);
