import type { DateTime } from 'luxon';

import {
  fetchMostRecentScans,
  findNewestWithVbf,
  getVbcScans,
  populateAllSessions,
  type VbcScan,
} from '#body-scan';
import { getState } from '#core/store';
import { daysSinceDate, momentFromDate, momentFromDateTime, momentNow } from '#fitness-plan/base';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { loadSessionDataResults, type SessionDataResult } from '#movement';
import { range } from '#platform/utilities';

import { askOnceADay } from './askOnceADay';
import { loadRestingHeartRates, type RestingHeartRate } from './restingHeartRates';

const VALID_WEEKS = 2;
const VALID_DAYS_OF_HEART_RATE = 2;

/** A scan by the camera, which has measured the body fat. */
export type MeasuredScan = VbcScan & { readonly vbf: number };

/** An assessment that has a score. */
export type ScoredAssessment = SessionDataResult & {
  readonly sessionSummary: { readonly totalScore: number };
};

const isMeasured = (scan: VbcScan): scan is MeasuredScan => scan.vbf !== undefined;

const isScored = (result: SessionDataResult): result is ScoredAssessment =>
  result.sessionSummary.totalScore !== null && result.sessionSummary.totalScore !== undefined;

/** The last one of each of the weeks, in order. */
function lastOfEachWeek<Measurement>(
  measurements: readonly Measurement[],
  timeOf: (measurement: Measurement) => DateTime,
  start: DateTime,
  weeks: number,
): Measurement[] {
  const inOrder = measurements.toSorted((a, b) => timeOf(a).toMillis() - timeOf(b).toMillis());
  return range(0, weeks).flatMap((week) => {
    const from = start.plus({ weeks: week });
    const to = start.plus({ weeks: week + 1 });
    const last = inOrder.findLast((one) => from <= timeOf(one) && timeOf(one) < to);
    return last ? [last] : [];
  });
}

/** One page holds the latest. Older ones are asked for only when the time reaches behind it. */
async function loadScansSince(start: DateTime): Promise<void> {
  const hasOlder = await fetchMostRecentScans();
  const reachesStart = getVbcScans().some(({ scanStartTime }) => scanStartTime < start);
  if (hasOlder && !reachesStart) await populateAllSessions();
}

const isRecent = (time: DateTime) => time > momentNow().minus({ weeks: VALID_WEEKS });
const scanTime = ({ scanStartTime }: VbcScan) => scanStartTime;
const assessmentTime = ({ startTime }: SessionDataResult) => momentFromDateTime(startTime);
const heartRateTime = ({ timeString }: RestingHeartRate) => momentFromDate(timeString);

const getStoredAssessments = () =>
  getState().braskDomain?.sessionDataResultsState.sessionDataResults ?? [];

/** Of those that the phone knows. */
function findRecentScan(): MeasuredScan | null {
  const scan = findNewestWithVbf(getVbcScans());
  return scan && isMeasured(scan) && isRecent(scanTime(scan)) ? scan : null;
}

function findRecentAssessment(results = getStoredAssessments()): ScoredAssessment | null {
  const newest = results.find(isScored);
  return newest && isRecent(assessmentTime(newest)) ? newest : null;
}

/** Whether a plan can begin with what the phone knows already. */
export const hasRecentMeasurement = (goal: OutcomeGoalTypeEnum): boolean =>
  (goal === 'MOVE_BETTER' ? findRecentAssessment() : findRecentScan()) !== null;

/** Whether somebody was measured for the goal, and too long ago to begin a plan with that. */
export async function isMeasurementTooOld(goal: OutcomeGoalTypeEnum): Promise<boolean> {
  switch (goal) {
    case 'MOVE_BETTER': {
      const results = await loadSessionDataResults();
      return results.some(isScored) && !findRecentAssessment(results);
    }
    case 'LOSE_FAT':
    case 'GAIN_MUSCLE':
      await fetchMostRecentScans();
      return findNewestWithVbf(getVbcScans()) !== undefined && !findRecentScan();
    default:
      return false;
  }
}

/**
 * The figures that goals are measured by. The weekly ones are the last of each seven days from the
 * start on. The latest is null if there is none that still tells how somebody is. All reject if they
 * can't be had.
 */
export const dadeHealthMetricClient = {
  async getWeeklyVBCScans(start: DateTime, weeks: number): Promise<MeasuredScan[]> {
    await askOnceADay(`scans since ${start.toISODate()}`, () => loadScansSince(start));
    const scans = [...getVbcScans().values()].filter(isMeasured);
    return lastOfEachWeek(scans, scanTime, start, weeks);
  },

  async getWeeklyMovementAssessment(start: DateTime, weeks: number): Promise<ScoredAssessment[]> {
    await askOnceADay('assessments', () => loadSessionDataResults({ fastCache: true }));
    const results = getStoredAssessments().filter(isScored);
    return lastOfEachWeek(results, assessmentTime, start, weeks);
  },

  async getWeeklyRestingHeartRates(start: DateTime, weeks: number): Promise<RestingHeartRate[]> {
    // One more calendar week, as the start needn't be a Monday.
    const begun = range(0, weeks + 1)
      .map((week) => start.startOf('week').plus({ weeks: week }))
      .filter((monday) => monday <= momentNow());
    const days = await Promise.all(begun.map(loadRestingHeartRates));
    return lastOfEachWeek(days.flat(), heartRateTime, start, weeks);
  },

  async getLatestVbcScanFromLastTwoWeeks(): Promise<MeasuredScan | null> {
    await fetchMostRecentScans();
    return findRecentScan();
  },

  async getLatestMovementScoreFromLastTwoWeeks(): Promise<ScoredAssessment | null> {
    return findRecentAssessment(await loadSessionDataResults());
  },

  async getLatestRestingHeartRateFromLast48HoursFromChronel(): Promise<RestingHeartRate | null> {
    const today = momentNow();
    const first = today.minus({ days: VALID_DAYS_OF_HEART_RATE });
    const weeks = first.hasSame(today, 'week') ? [today] : [first, today];
    const days = (await Promise.all(weeks.map(loadRestingHeartRates))).flat();
    return (
      days.findLast(({ timeString }) => daysSinceDate(timeString) <= VALID_DAYS_OF_HEART_RATE) ??
      null
    );
  },
};
