import { ONE_SECOND_MS } from '#platform/utilities';

/** What is counted while the person exercises: the seconds, or the repetitions that are left. */
export type Countdown =
  | { countdownStartMilliSecs: number; durationMilliSecs: number }
  /** The times at which each repetition starts, in ascending order. */
  | { repetitionsCount: number; repetitionsTimeStampsMilliSecs: readonly number[] };

/** The length of a single repetition, which has no other to compare with. */
const SINGLE_REPETITION_MS = 2000;

function repetitionsLeft(starts: readonly number[], time: number): number {
  const last = starts.at(-1);
  if (last === undefined) return 0;
  const length = last - (starts.at(-2) ?? last - SINGLE_REPETITION_MS);
  const bounds = [...starts, last + length];
  const index = bounds.findIndex((start, at) => start < time && time < (bounds[at + 1] ?? start));
  return index < 0 ? 0 : starts.length - index;
}

function secondsLeft(start: number, duration: number, time: number): number {
  const isWithin = start < time && time < start + duration;
  return isWithin ? Math.round((start + duration - time) / ONE_SECOND_MS) : 0;
}

/**
 * Gives the text to show. Empty if there is nothing to count. `time` is the video's, in
 * milliseconds.
 */
export function countdownText(countdown: Countdown, time: number): string {
  const left =
    'countdownStartMilliSecs' in countdown
      ? secondsLeft(countdown.countdownStartMilliSecs, countdown.durationMilliSecs, time)
      : repetitionsLeft(countdown.repetitionsTimeStampsMilliSecs, time);
  return left > 0 ? String(left) : '';
}
