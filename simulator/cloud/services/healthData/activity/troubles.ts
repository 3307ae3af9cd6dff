/*
 * Spoils a period's summary on demand. A trouble is stored under a time string or for every period
 * at once, and withTrouble looks it up to pass the finished summary through, alter it, replace it
 * or withhold it.
 */
import { createPeriodTroubles } from '../periodTroubles';

export const summaryTroubles = [
  'no summary',
  'another type',
  'unavailable goals',
  'omitted goals',
  'fails',
  'hangs',
] as const;

/** What is wrong with a summary. `without` names fields that it lacks, such as "steps". */
type SummaryTrouble = (typeof summaryTroubles)[number] | { without: readonly string[] };

export const { set: setSummaryTrouble, of: summaryTroubleOf } =
  createPeriodTroubles<SummaryTrouble>('cloud.healthData.summaryTroubles');

export function withTrouble(timeString: string, summary: { __typename?: string }): unknown {
  // A trouble of the period itself wins over one that is set for every period.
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
      // Picks the type that the summary doesn't have. A summary without a __typename becomes a
      // daily one.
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
      // This promise never settles, so whoever awaits it has to give up by itself.
      return new Promise(() => {});
  }
}
