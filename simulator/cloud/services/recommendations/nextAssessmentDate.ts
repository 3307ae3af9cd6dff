import { DateTime } from 'luxon';

import { figuresOfDays } from '../healthData/activity/figuresOfDays';
import { bodyScansOf, MANUAL_ENTRY, SCAN } from '../healthData/bodyScans';
import { resultsOf } from '../movement/sessions';
import { CADENCE_DAYS } from './describePlan';
import { todayOf, type Plan } from './store';

const scanTimes = (personId: string, kind: typeof SCAN | typeof MANUAL_ENTRY) =>
  bodyScansOf(personId)
    .filter(({ __typename }) => __typename === kind)
    .map(({ startTime }) => startTime);

/** The latest heart rate measurement. The band measures on each day that it's worn. */
function lastHeartRate(personId: string): string[] {
  const today = DateTime.now().startOf('day');
  const days = Array.from({ length: CADENCE_DAYS }, (_, ago) => today.minus({ days: ago }));
  const last = days.find((day) => figuresOfDays(personId, [day])[0]?.totals.restingHeartRate);
  return last ? [last.toISO()] : [];
}

/** When the person was last measured, by the service's names for measurements. */
const TIMES = {
  BodyScan: (personId: string) => scanTimes(personId, SCAN),
  ManualWeightEntry: (personId: string) => scanTimes(personId, MANUAL_ENTRY),
  Movement: (personId: string) =>
    resultsOf(personId)
      .filter(({ type }) => type === 'VfEvaluation')
      .map(({ startTime }) => startTime),
  RestingHeartRate: lastHeartRate,
};

export type AssessmentType = keyof typeof TIMES;

/**
 * The measurements that a goal needs. Without a goal, they are all that a running plan asks for.
 */
export function assessmentsFor(goal: string | undefined): readonly AssessmentType[] {
  switch (goal) {
    case 'LOSE_FAT':
    case 'GAIN_MUSCLE':
      return ['BodyScan'];
    case 'MOVE_BETTER':
      return ['Movement'];
    case 'CARDIO_OVERALL':
      return ['RestingHeartRate'];
    default:
      return ['BodyScan', 'Movement', 'RestingHeartRate', 'ManualWeightEntry'];
  }
}

/**
 * The next measurement is two weeks after the latest one, or after the start. Without either, it's
 * today.
 */
export function nextAssessmentDate(
  type: AssessmentType,
  { personId, userTimezone }: Pick<Plan, 'personId' | 'userTimezone'>,
  plan: Plan | undefined,
): string {
  const days = TIMES[type](personId).map(
    (time) => DateTime.fromISO(time, { zone: userTimezone }).toISODate() ?? '',
  );
  const latest = [...days, plan?.startDate ?? ''].toSorted().at(-1);
  const next = latest && DateTime.fromISO(latest).plus({ days: CADENCE_DAYS }).toISODate();
  return next || todayOf({ userTimezone });
}
