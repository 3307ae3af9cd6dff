/*
 * Turns the latest assessment, the one before and the exercise days into a text of one or two
 * lines. The first line compares the total scores, and the second counts the days between both
 * assessments when these are known.
 */
import { DateTime } from 'luxon';

import { formatFigure } from '#ui/numbers';

import { filterOnlyDatesInRange } from '../../../base/dates';
import type { SessionDataResult } from '../../../base/records';
import { braskLocalization } from '../../../strings';

const { getString } = braskLocalization;

/**
 * Zero is handled before any comparison, so two zeros in a row still read as no movement and not
 * as the same score.
 */
function describeScore(last: number, beforeLast: number | null | undefined): string {
  if (last === 0) return getString('results_summary_no_movement');
  // Covers both a missing earlier assessment and one whose total score is null.
  if (typeof beforeLast !== 'number') {
    return getString('results_summary_first', { score: formatFigure(last) });
  }
  if (last === beforeLast) return getString('results_summary_same');
  // The direction is in the choice of text, so the gap is given without a sign: 60.4 after 70
  // gives 9.6.
  return getString(last > beforeLast ? 'results_summary_better' : 'results_summary_worse', {
    gap: formatFigure(Math.abs(last - beforeLast)),
  });
}

/** Counts the days with exercises between two assessments. */
export const countExerciseDays = (
  days: readonly string[],
  from: SessionDataResult,
  to: SessionDataResult,
): number =>
  filterOnlyDatesInRange(days, DateTime.fromISO(from.dayString), DateTime.fromISO(to.dayString))
    .length;

function describeExercises(count: number): string {
  return count > 0
    ? getString('results_summary_adherence', { count })
    : getString('results_summary_no_adherence');
}

/**
 * Describes the result. The first line is a paragraph of its own. Null without a score. `days` is
 * undefined while they aren't known.
 */
export function getResultsSummaryDescription(
  last: SessionDataResult,
  beforeLast: SessionDataResult | undefined,
  adherenceDates: readonly string[] | undefined,
): string | null {
  const score = last.sessionSummary.totalScore;
  if (score === null) return null;
  const result = describeScore(score, beforeLast?.sessionSummary.totalScore);
  // An empty list of days passes this check and is described as no exercises, while undefined
  // leaves the second line out.
  if (!beforeLast || !adherenceDates) return result;
  return `${result}\n${describeExercises(countExerciseDays(adherenceDates, beforeLast, last))}`;
}
