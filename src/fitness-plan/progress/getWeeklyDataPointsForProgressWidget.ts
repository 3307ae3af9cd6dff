import type { DateTime } from 'luxon';

import { momentFromDate, momentFromDateTime } from '#fitness-plan/base';
import { dadeHealthMetricClient, PfpDadeLog } from '#fitness-plan/metrics';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';

export interface ProgressDataPoint {
  /** In weeks from the one in which the plan began. */
  x: number;
  y: number;
  /** Of the measurement: a scan, an assessment, or the day of a heart rate. */
  id: string;
}

/** The start is a calendar date. Its own week has the measurement that the plan began with. */
export function getPlanWeekStartAndMetricPullStartDate(startDate: string) {
  const planWeekStart = momentFromDate(startDate).startOf('week');
  return { planWeekStart, pullMetricsFrom: planWeekStart.plus({ weeks: 1 }) };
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

/** The goal's figure in each week after the first. 0 is one that wasn't measured. */
export async function getWeeklyDataPointsForProgressWidget(
  goal: OutcomeGoalTypeEnum,
  startDate: string,
  planLength: number,
): Promise<ProgressDataPoint[]> {
  const { planWeekStart, pullMetricsFrom } = getPlanWeekStartAndMetricPullStartDate(startDate);
  PfpDadeLog.verbose(
    `Actual date to start pull metrics from: ${JSON.stringify(pullMetricsFrom)} plan start week: ${JSON.stringify(planWeekStart)}`,
  );
  const figures = await getFigures(goal, pullMetricsFrom, planLength);
  return figures.map(({ y, id, time }) => ({
    x: Math.round(time.toLocal().startOf('week').diff(planWeekStart, 'weeks').weeks),
    y,
    id,
  }));
}
