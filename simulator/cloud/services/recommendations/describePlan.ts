/*
 * Turns a stored plan into the JSON of either generation of the service, without changing it. The
 * status is worked out at the time of the call.
 */
import { DateTime } from 'luxon';

import { endDateOf, isActive, statusOf, type Plan } from './store';

/**
 * `nextAssessmentDate` uses this number too, both for the next date and for how far back it looks
 * for a heart rate.
 */
export const CADENCE_DAYS = 14;

const cadence = { amount: CADENCE_DAYS, unit: 'DAY' };

/** A plan in the form of the first generation. */
export const describeMetadata = (plan: Plan) => ({
  id: plan.id,
  startTimestamp: DateTime.fromISO(plan.startDate, { zone: plan.userTimezone }).toISO(),
  structure: {
    duration: { amount: plan.durationWeeks, unit: 'WEEK' },
    assessmentsCadence: { body: cadence, movement: cadence },
  },
  status: statusOf(plan),
});

/**
 * The offset is today's, not that of the start: a plan in Berlin has 60 in winter and 120 in
 * summer.
 */
export const describeProgram = (plan: Plan) => ({
  difficulty: plan.difficulty,
  projections: plan.projections,
  goal: {
    questionnaireVersion: plan.questionnaireVersion,
    questionnaireId: plan.questionnaireId,
    type: plan.goal,
  },
  assessmentSchedule: {
    assessments: ['BODY_SCAN', 'MOVEMENT'].map((assessmentType) => ({ assessmentType, cadence })),
  },
  endDate: endDateOf(plan),
  userLocalTimeOffsetMinutes: DateTime.now().setZone(plan.userTimezone).offset,
  plannedDurationWeeks: plan.durationWeeks,
  adherenceGoal: plan.adherenceGoal,
  version: 1,
  programId: plan.id,
  startDate: plan.startDate,
  status: { endState: statusOf(plan), isActive: isActive(plan) },
});
