import { DateTime } from 'luxon';
import * as v from 'valibot';

import { json, Refusal } from '../../serving/answers';
import { readBody } from '../../serving/readBody';
import type { Service } from '../../serving/Service';
import { KEYS, ofAlias, ofPerson, POOL_ID, REGION } from './access';
import { describeMetadata, describeProgram, nextAssessmentDate } from './describePlan';
import { goalOf } from './goals';
import {
  deletePlans,
  isActive,
  plansOf,
  putPlan,
  todayOf,
  type Choices,
  type CountedWorkout,
  type Plan,
} from './store';
import { describeSet, describeWeek, isRecommended } from './weeks';

const HOST = 'recommendations.simulated.test';

const QUESTIONNAIRE = { questionnaireId: 'fitness-plan-intake', questionnaireVersion: '3' };

/** Of the first generation nobody chooses anything. */
const USUAL: Choices = {
  ...QUESTIONNAIRE,
  difficulty: 'MEDIUM',
  durationWeeks: 12,
  adherenceGoal: {
    adherenceGoalRange: { rangeTo: 3, rangeFrom: 3 },
    exerciseLengthMinutes: { rangeTo: 35, rangeFrom: 0 },
  },
};

const Zone = v.pipe(
  v.string(),
  v.check((zone) => DateTime.now().setZone(zone).isValid, 'There is no such time zone.'),
);
const Day = v.pipe(v.string(), v.isoDate());
const Difficulty = v.picklist(['EASY', 'MEDIUM', 'HARD']);
const Range = v.object({ rangeTo: v.number(), rangeFrom: v.number() });
const AdherenceGoal = v.object({ adherenceGoalRange: Range, exerciseLengthMinutes: Range });
const Change = v.object({ differenceMin: v.number(), differenceMax: v.number() });
const Milestones = v.array(v.object({ daysSinceStartOfPlan: v.number(), projection: Change }));

const Creation = v.object({
  difficulty: Difficulty,
  projections: v.optional(
    v.object({
      assessmentType: v.string(),
      milestones: Milestones,
      version: v.string(),
      assessmentId: v.string(),
      initialValue: v.number(),
      target: Change,
    }),
  ),
  durationWeeks: v.pipe(v.number(), v.minValue(1)),
  questionnaireVersion: v.string(),
  adherenceGoal: AdherenceGoal,
  questionnaireId: v.string(),
  userTimezone: Zone,
});

const Edit = v.object({
  difficulty: v.optional(Difficulty),
  adherenceGoal: v.optional(AdherenceGoal),
  milestones: v.optional(Milestones),
  target: v.optional(Change),
});

const Workout = {
  activitySessionId: v.pipe(v.string(), v.nonEmpty()),
  content: v.object({ contentId: v.string(), contentType: v.string() }),
  timestamp: v.pipe(v.string(), v.isoTimestamp()),
};

const done = () => new Response(null, { status: 204 });

const latestPlanOf = (personId: string, generation: Plan['generation']) =>
  plansOf(personId).find((plan) => plan.generation === generation);

function requirePlan(personId: string, id: string | null): Plan {
  const found = plansOf(personId).find((plan) => plan.id === id);
  if (!found) throw new Refusal(404, 'The person has no such plan.');
  return found;
}

export function createPlan(
  personId: string,
  generation: Plan['generation'],
  choices: Choices & { userTimezone: string },
): Plan {
  if (plansOf(personId).some(isActive)) throw new Refusal(409, 'The person has an active plan.');
  return putPlan({
    ...choices,
    id: `plan-${Math.random().toString(36).slice(2, 12)}`,
    personId,
    generation,
    goal: goalOf(personId),
    startDate: todayOf(choices),
    createdTime: Date.now(),
    updates: 0,
    counted: [],
  });
}

/** Also when none runs: whoever has lost the first answer may ask again. */
function endPlan(personId: string, endedAs: Plan['endedAs']): Response {
  for (const plan of plansOf(personId).filter(isActive)) putPlan({ ...plan, endedAs });
  return done();
}

/** An activity session counts once, whatever it's sent for. */
function count(plan: Plan, workout: CountedWorkout): Response {
  if (!isActive(plan)) throw new Refusal(409, 'The plan has ended.');
  const { activitySessionId } = workout;
  if (!plan.counted.some((known) => known.activitySessionId === activitySessionId)) {
    putPlan({ ...plan, counted: [...plan.counted, workout] });
  }
  return done();
}

const usualChoices = () => ({ ...USUAL, userTimezone: DateTime.now().zoneName });

type Answer = Parameters<typeof ofPerson>[0];

const createFirst: Answer = (_, personId) =>
  json(describeMetadata(createPlan(personId, 1, usualChoices())));

const latestFirst: Answer = (_, personId) => {
  const plan = latestPlanOf(personId, 1);
  return plan ? json(describeMetadata(plan)) : done();
};

const createProgram: Answer = async (request, personId) =>
  json(describeProgram(createPlan(personId, 2, await readBody(request, Creation))));

const latestProgram: Answer = (_, personId) => {
  const plan = latestPlanOf(personId, 2);
  return plan ? json(describeProgram(plan)) : done();
};

const goals: Answer = (_, personId) =>
  json({
    outcomeGoal: { metrics: ['BODY_FAT'], type: [goalOf(personId)] },
    equipment: 'NO_EQUIPMENT',
    adherenceGoal: { inApp: { range: { from: 3, to: 3 } } },
    workoutDuration: { range: { from: 10, to: 999 } },
    workoutTypes: ['YOGA', 'STRENGTH'],
    fitnessLevel: 'BEGINNER',
  });

const questionnaireId: Answer = () =>
  json({ value: `${QUESTIONNAIRE.questionnaireId}#${QUESTIONNAIRE.questionnaireVersion}` });

const weekOf = (personId: string, programId: string | null, planWeek: number) => {
  const plan = requirePlan(personId, programId);
  if (!(planWeek >= 1)) throw new Refusal(400, 'There is no such week.');
  return json({ plan: describeWeek(plan, planWeek) });
};

const computeWeek: Answer = async (request, personId) => {
  const asked = v.object({ planWeek: v.number(), programId: v.string() });
  const { planWeek, programId } = await readBody(request, asked);
  return weekOf(personId, programId, planWeek);
};

const recommendedSet: Answer = async (request, personId) => {
  const asked = v.object({ planID: v.string(), treatmentID: v.string(), user_timezone: Zone });
  const { planID } = await readBody(request, asked);
  return json(describeSet(requirePlan(personId, planID)));
};

/** What each person's plan is, and what it recommends. */
export const recommendations = {
  host: HOST,
  settings: {
    recommendationsHost: HOST,
    recommendationsKey: KEYS.production,
    recommendationsGammaHost: HOST,
    recommendationsGammaKey: KEYS.gamma,
    recommendationsBetaHost: HOST,
    recommendationsBetaKey: KEYS.beta,
    recommendationsDevHost: HOST,
    recommendationsPoolId: POOL_ID,
    recommendationsPoolRegion: REGION,
  },
  routes: {
    'POST /plan/v1/map': ofPerson(createFirst),
    'POST /plan/v1/iam': ofAlias(createFirst),
    'GET /plan/v1/latest/map': ofPerson(latestFirst),
    'GET /plan/v1/latest/iam': ofAlias(latestFirst),
    'PUT /plan/v1/cancel/map': ofPerson((_, personId) => endPlan(personId, 'CANCELED')),

    'POST /plan/v2/map': ofPerson(createProgram),
    'POST /plan/v2/iam': ofAlias(createProgram),
    'GET /plan/v2/latest/map': ofPerson(latestProgram),
    'GET /plan/v2/latest/iam': ofAlias(latestProgram),
    'POST /plan/v2/cancel/map': ofPerson((_, personId) => endPlan(personId, 'CANCELED')),
    'POST /plan/v2/complete/map': ofPerson((_, personId) => endPlan(personId, 'COMPLETED')),

    'POST /plan/v2/edit/map': ofPerson(async (request, personId) => {
      const { milestones, target, ...choices } = await readBody(request, Edit);
      const plan = plansOf(personId).find(isActive);
      if (!plan) throw new Refusal(404, 'The person has no active plan.');
      const projections = plan.projections && {
        ...plan.projections,
        ...(milestones && { milestones }),
        ...(target && { target }),
      };
      return json(describeProgram(putPlan({ ...plan, ...choices, projections })));
    }),

    'GET /goals/v1/map': ofPerson(goals),
    'GET /goals/v1/iam': ofAlias(goals),
    'GET /goals/v1/questionnaire/id/map': ofPerson(questionnaireId),
    'GET /goals/v1/questionnaire/id/iam': ofAlias(questionnaireId),

    'POST /compute-recommendations/v1/map': ofPerson(computeWeek),
    'POST /compute-recommendations/v1/iam': ofAlias(computeWeek),
    'POST /recommendations/v2/map': ofPerson(recommendedSet),
    'POST /recommendations/v2/iam': ofAlias(recommendedSet),
    'GET /recommendations/v3/map': ofPerson(({ url }, personId) => {
      const { searchParams } = new URL(url);
      return weekOf(personId, searchParams.get('programId'), Number(searchParams.get('planWeek')));
    }),

    'PUT /recommendations/v1/update/map': ofPerson(async (request, personId) => {
      const asked = v.object({ recommendationsSetID: v.string(), planID: v.string() });
      const { recommendationsSetID, planID } = await readBody(request, asked);
      const plan = requirePlan(personId, planID);
      // The same request, sent again, doesn't skip a set.
      if (describeSet(plan).recommendationsSetId === recommendationsSetID) {
        putPlan({ ...plan, updates: plan.updates + 1 });
      }
      return done();
    }),

    'POST /recommendations/v1/benchmarks/map': ofPerson(async (request, personId) => {
      const asked = v.object({ planID: v.optional(v.string()), userTimezone: Zone });
      const { userTimezone } = await readBody(request, asked);
      const date = nextAssessmentDate(plansOf(personId).find(isActive), userTimezone);
      return json({
        recommendationsSetId: `benchmarks-${date}`,
        recommendedContent: ['BODY_SCAN', 'MOVEMENT_SCAN'].map((contentType) => ({
          date,
          contentType,
        })),
      });
    }),

    'POST /recommendations/v2/benchmarks/map': ofPerson(async (request, personId) => {
      const asked = v.object({ goal: v.optional(v.string()), userTimezone: Zone });
      const { goal, userTimezone } = await readBody(request, asked);
      const plan = plansOf(personId).find(isActive);
      // Another goal's first measurement is due at once.
      const date = nextAssessmentDate(
        plan?.goal === (goal ?? plan?.goal) ? plan : undefined,
        userTimezone,
      );
      return json({
        recommendationsSetId: `benchmarks-${date}`,
        recommendedContent: ['BodyScan', 'Movement', 'RestingHeartRate', 'ManualWeightEntry'].map(
          (assessmentType) => ({ date, assessmentType }),
        ),
      });
    }),

    'PUT /adherence/v1/auto/map': ofPerson(async (request, personId) => {
      const asked = v.object({
        ...Workout,
        recommendationSetId: v.string(),
        source: v.literal('AUTO'),
      });
      const { activitySessionId, content, recommendationSetId } = await readBody(request, asked);
      const [id = ''] = recommendationSetId.split('-set-');
      const plan = requirePlan(personId, id);
      return count(plan, { day: todayOf(plan), activitySessionId, content });
    }),

    'PUT /adherence/v2/auto/map': ofPerson(async (request, personId) => {
      const asked = v.object({
        ...Workout,
        recommendationId: v.string(),
        programId: v.string(),
      });
      const { activitySessionId, content, recommendationId, programId } = await readBody(
        request,
        asked,
      );
      const plan = requirePlan(personId, programId);
      if (!isRecommended(plan, recommendationId)) {
        throw new Refusal(404, 'The program has no such recommendation.');
      }
      return count(plan, { day: todayOf(plan), activitySessionId, content, recommendationId });
    }),

    'GET /adherence/v2/map': ofPerson(({ url }, personId) => {
      const asked = v.safeParse(
        v.object({ from: Day, to: Day, planID: v.string() }),
        Object.fromEntries(new URL(url).searchParams),
      );
      if (!asked.success) throw new Refusal(400, v.summarize(asked.issues));
      const { from, to, planID } = asked.output;
      if (from > to) throw new Refusal(400, 'The dates are the wrong way round.');
      const adherence = requirePlan(personId, planID)
        .counted.filter(({ day }) => day >= from && day <= to)
        .map(({ day, activitySessionId, content }) => ({ day, activitySessionId, content }));
      return json({ adherence });
    }),

    'DELETE /privacy/v1/user-data/map': ofPerson(async (request, personId) => {
      const asked = v.object({ deleteBefore: v.pipe(v.string(), v.isoTimestamp()) });
      const { deleteBefore } = await readBody(request, asked);
      deletePlans(personId, Date.parse(deleteBefore));
      return done();
    }),
  },
} satisfies Service;
