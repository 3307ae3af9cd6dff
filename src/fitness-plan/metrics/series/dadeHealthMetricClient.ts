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

/** The last measurement of each week, in order. */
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

/**
 * Loads the scans since the start. The latest page is often enough, and older ones are loaded only
 * if needed.
 */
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

/** The newest recent scan that the phone knows. */
function findRecentScan(): MeasuredScan | null {
  const scan = findNewestWithVbf(getVbcScans());
  return scan && isMeasured(scan) && isRecent(scanTime(scan)) ? scan : null;
}

function findRecentAssessment(results = getStoredAssessments()): ScoredAssessment | null {
  const newest = results.find(isScored);
  return newest && isRecent(assessmentTime(newest)) ? newest : null;
}

/** Whether the phone knows a measurement that is recent enough for a new plan. */
export function hasRecentMeasurement(goal: OutcomeGoalTypeEnum): boolean {
  if (goal === 'MOVE_BETTER') return findRecentAssessment() !== null;
  const scan = findRecentScan();
  // Some scans lack the muscle mass.
  return goal === 'GAIN_MUSCLE' ? !!scan?.circumferenceData?.mmp : scan !== null;
}

/** Whether the last measurement for the goal is too old for a new plan. */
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
 * Loads the figures by which goals are measured. The weekly ones are the last of each seven days
 * since the start. The latest is null if there is no recent one. All of them reject on a failure.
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
    // This adds a calendar week, as the start needn't be a Monday.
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
