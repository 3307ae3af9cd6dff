// Turns the service's stages into a night that can be drawn: few long intervals, with the short
// wakings taken out and marked over them. Boundaries touch when their texts are equal.

import { createLogger, ONE_MINUTE_MS } from '#platform/utilities';

import type {
  SleepArchitecture,
  SleepStage,
  SleepStageInterval,
  TimeInterval,
} from './SleepSummarySchema';

type Intervals = readonly SleepStageInterval[];

/** The longest waking that is only marked, and the longest gap that is closed. */
const LONGEST_DISTURBANCE_MS = 5 * ONE_MINUTE_MS;

const STAGES: readonly SleepStage[] = ['Deep', 'Light', 'REM', 'Wake', 'Unknown', 'Asleep'];

const log = createLogger('SleepBiometricQueryAccessorys');

const millisecondsBetween = (start: string, end: string) => Date.parse(end) - Date.parse(start);

function translateGraphQlSleepStage(stage: string): SleepStage {
  const known = STAGES.find((one) => one === stage);
  if (!known) log.error(`Unhandled SleepStage type: ${stage}`);
  return known ?? 'Unknown';
}

function mergeContinuousIntervals(intervals: Intervals): SleepStageInterval[] {
  const merged: SleepStageInterval[] = [];
  for (const interval of intervals) {
    const previous = merged.at(-1);
    if (previous?.stage === interval.stage && previous.endTime === interval.startTime) {
      merged.splice(-1, 1, { ...previous, endTime: interval.endTime });
    } else {
      merged.push(interval);
    }
  }
  return merged;
}

/** A waking at the beginning or the end of the night is no disturbance, however short. */
function splitSleepDisturbances(intervals: Intervals) {
  const connectedIntervals: SleepStageInterval[] = [];
  const disturbanceIntervals: SleepStageInterval[] = [];
  for (const [index, interval] of intervals.entries()) {
    const isDisturbance =
      interval.stage === 'Wake' &&
      index > 0 &&
      index < intervals.length - 1 &&
      millisecondsBetween(interval.startTime, interval.endTime) <= LONGEST_DISTURBANCE_MS;
    (isDisturbance ? disturbanceIntervals : connectedIntervals).push(interval);
  }
  return { connectedIntervals, disturbanceIntervals };
}

function fillInSmallIntervalGaps(intervals: Intervals): SleepStageInterval[] {
  const filled: SleepStageInterval[] = [];
  for (const interval of intervals) {
    const previous = filled.at(-1);
    const gap = previous ? millisecondsBetween(previous.endTime, interval.startTime) : Infinity;

    if (!previous || previous.endTime === interval.startTime || gap > LONGEST_DISTURBANCE_MS) {
      filled.push(interval);
    } else if (millisecondsBetween(previous.endTime, interval.endTime) < 0) {
      // The interval is left out: closing the gap would make it run backwards, or shorten the
      // previous one.
    } else if (previous.stage === interval.stage) {
      filled.splice(-1, 1, { ...previous, endTime: interval.endTime });
    } else {
      filled.push({ ...interval, startTime: previous.endTime });
    }
  }
  return filled;
}

/** Creates the night's stages from the service's intervals. Null if there is no night. */
export function createSleepArchitecture(
  stageIntervals: readonly (TimeInterval & { stage: string })[] | null,
  isSimplifiedSession: boolean,
): SleepArchitecture | null {
  if (!stageIntervals?.length) return null;

  const intervals = stageIntervals.map(({ stage, startTime, endTime }) => ({
    stage: translateGraphQlSleepStage(stage),
    startTime,
    endTime,
  }));
  const { connectedIntervals, disturbanceIntervals } = splitSleepDisturbances(
    mergeContinuousIntervals(intervals),
  );
  return {
    isSimplifiedSession,
    intervals: fillInSmallIntervalGaps(connectedIntervals),
    blips: disturbanceIntervals,
  };
}
