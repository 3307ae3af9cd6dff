import { simulatedState } from '#simulator/state';

export const summaryTroubles = [
  'no summary',
  'another type',
  'unavailable goals',
  'omitted goals',
  'fails',
  'hangs',
] as const;

/** `without` names fields of the summary, such as "steps". */
type SummaryTrouble = (typeof summaryTroubles)[number] | { without: readonly string[] };

const EVERY_PERIOD = '*';

const troubles = simulatedState<Partial<Record<string, SummaryTrouble>>>(
  'cloud.healthData.summaryTroubles',
  () => ({}),
);

/** For one period, such as "2025-W24", else for all. It lasts until `undefined` is set. */
export function setSummaryTrouble(trouble: SummaryTrouble | undefined, timeString = EVERY_PERIOD) {
  troubles.update((all) => ({ ...all, [timeString]: trouble }));
}

export function summaryTroubleOf(timeString = EVERY_PERIOD): SummaryTrouble | undefined {
  return troubles.get()[timeString] ?? troubles.get()[EVERY_PERIOD];
}

export function withTrouble(timeString: string, summary: { __typename?: string }): unknown {
  const trouble = summaryTroubleOf(timeString);
  if (typeof trouble === 'object') {
    return Object.fromEntries(
      Object.entries(summary).filter(([field]) => !trouble.without.includes(field)),
    );
  }

  switch (trouble) {
    case undefined:
      return summary;
    case 'no summary':
      return null;
    case 'another type': {
      const isDay = summary.__typename === 'DailyActivitySummary';
      return { __typename: isDay ? 'WeeklyActivitySummary' : 'DailyActivitySummary' };
    }
    case 'unavailable goals':
      return { ...summary, activityScoreV2: { __typename: 'GenericUnavailableFeature' } };
    case 'omitted goals': {
      const goals = { __typename: 'GenericOmittedFeature', omittedReason: 'UnsupportedByDevice' };
      return { ...summary, activityScoreV2: { __typename: 'QuantityBiometric', goals } };
    }
    case 'fails':
      throw new Error(`The summary of ${timeString} could not be computed.`);
    case 'hangs':
      return new Promise(() => {});
  }
}
