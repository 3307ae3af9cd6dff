import type { DateTime } from 'luxon';

import { getWeekOfPlan } from '#fitness-plan';
import { momentFromDate, momentFromDateTime } from '#fitness-plan/base';
import { dadeHealthMetricClient, PfpDadeLog } from '#fitness-plan/metrics';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';

export interface ProgressDataPoint {
  /** Weeks since the plan began. */
  x: number;
  y: number;
  /** The id of the measurement: a scan, an assessment, or the day of a heart rate. */
  id: string;
}

interface Figure {
  y: number;
  id: string;
  time: DateTime;
}

async function getFigures(
  goal: OutcomeGoalTypeEnum,
  from: DateTime,
  weeks: number,
): Promise<Figure[]> {
  switch (goal) {
    case 'GAIN_MUSCLE':
    case 'LOSE_FAT': {
      const scans = await dadeHealthMetricClient.getWeeklyVBCScans(from, weeks);
      return scans.map(({ sessionId, scanStartTime, vbf, circumferenceData }) => ({
        y: goal === 'LOSE_FAT' ? vbf : (circumferenceData?.mmp ?? 0),
        id: sessionId,
        time: scanStartTime,
      }));
    }
    case 'CARDIO_OVERALL': {
      const days = await dadeHealthMetricClient.getWeeklyRestingHeartRates(from, weeks);
      return days.map(({ timeString, restingHeartRate }) => ({
        y: restingHeartRate.amount,
        id: timeString,
        time: momentFromDate(timeString),
      }));
    }
    case 'MOVE_BETTER': {
      const results = await dadeHealthMetricClient.getWeeklyMovementAssessment(from, weeks);
      return results.map(({ id, startTime, sessionSummary }) => ({
        y: sessionSummary.totalScore,
        id,
        time: momentFromDateTime(startTime),
      }));
    }
    case 'NO_GOAL':
      PfpDadeLog.error('Tried to fetch data points for invalid goal');
      return [];
  }
}

/**
 * The goal's last figure in each week since the plan began, even after its end. 0 means "not
 * measured", and is left out.
 */
export async function getWeeklyDataPointsForProgressWidget(
  goal: OutcomeGoalTypeEnum,
  startDate: string,
): Promise<ProgressDataPoint[]> {
  const start = momentFromDate(startDate);
  const figures = await getFigures(goal, start, getWeekOfPlan(startDate));
  return figures.map(({ y, id, time }) => ({ x: time.diff(start, 'weeks').weeks, y, id }));
}
