/*
 * Creates, reads, edits and ends plans for two generations of the service, and answers what goal
 * and questionnaire apply to a person. The handlers work with a request and a person's id, and the
 * table of routes wraps them in `ofPerson` or `ofAlias`, which work out that id. Plans of both
 * generations lie in the same store, and the generation decides which plan a "latest" route finds
 * and in which form it's described.
 */
import * as v from 'valibot';

import { done, json, Refusal } from '../../serving/answers';
import { readBody } from '../../serving/readBody';
import type { Service } from '../../serving/Service';
import { TimeZone } from '../../serving/TimeZone';
import { ofAlias, ofPerson, type Answer } from './access';
import { describeMetadata, describeProgram } from './describePlan';
import { goalOf } from './goals';
import { createPlan, endPlan, QUESTIONNAIRE, usualChoices } from './plans';
import { isActive, plansOf, putPlan, type Plan } from './store';

const Difficulty = v.picklist(['EASY', 'MEDIUM', 'HARD']);
const Range = v.object({ rangeTo: v.number(), rangeFrom: v.number() });
const AdherenceGoal = v.object({ adherenceGoalRange: Range, exerciseLengthMinutes: Range });
const Change = v.object({ differenceMin: v.number(), differenceMax: v.number() });
/**
 * Shared by creation and editing, so that edited milestones keep the shape of those they replace.
 */
const Milestones = v.array(v.object({ daysSinceStartOfPlan: v.number(), projection: Change }));

/**
 * What a client has to choose for a plan of the second generation. The first generation reads no
 * body and takes `usualChoices()` instead.
 */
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
  userTimezone: TimeZone,
});

/**
 * An empty object is valid and leaves the plan as it is. `milestones` and `target` stand at the
 * top level here, though a plan keeps them inside `projections`.
 */
const Edit = v.object({
  difficulty: v.optional(Difficulty),
  adherenceGoal: v.optional(AdherenceGoal),
  milestones: v.optional(Milestones),
  target: v.optional(Change),
});

/**
 * Takes the first match, so it relies on `plansOf` listing the latest plan first. Plans that have
 * ended are found as well.
 */
const latestPlanOf = (personId: string, generation: Plan['generation']) =>
  plansOf(personId).find((plan) => plan.generation === generation);

/** Ending works even if no plan runs, because a caller that lost the first answer may ask again. */
const ending =
  (endedAs: Plan['endedAs']): Answer =>
  (_, personId) => {
    // No generation is passed on, so cancelling through the first or the second version makes the
    // same call.
    endPlan(personId, endedAs);
    return done();
  };

const createFirst: Answer = (_, personId) =>
  json(describeMetadata(createPlan(personId, 1, usualChoices())));

const latestFirst: Answer = (_, personId) => {
  const plan = latestPlanOf(personId, 1);
  return plan ? json(describeMetadata(plan)) : done();
};

/**
 * The body is read before `createPlan` runs, so one that is refused creates no plan.
 */
const createProgram: Answer = async (request, personId) =>
  json(describeProgram(createPlan(personId, 2, await readBody(request, Creation))));

const latestProgram: Answer = (_, personId) => {
  const plan = latestPlanOf(personId, 2);
  return plan ? json(describeProgram(plan)) : done();
};

/**
 * Only `type` depends on the person, and it's "LOSE_FAT" until the goal question is answered. The
 * rest is the same for everybody.
 */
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

/**
 * Paths that end in `map` take the person from a token, and those in `iam` from an alias in a
 * signed request. Where both exist, they share a handler, so their replies can't drift apart.
 */
export const planRoutes = {
  'POST /plan/v1/map': ofPerson(createFirst),
  'POST /plan/v1/iam': ofAlias(createFirst),
  'GET /plan/v1/latest/map': ofPerson(latestFirst),
  'GET /plan/v1/latest/iam': ofAlias(latestFirst),
  'PUT /plan/v1/cancel/map': ofPerson(ending('CANCELED')),

  'POST /plan/v2/map': ofPerson(createProgram),
  'POST /plan/v2/iam': ofAlias(createProgram),
  'GET /plan/v2/latest/map': ofPerson(latestProgram),
  'GET /plan/v2/latest/iam': ofAlias(latestProgram),
  'POST /plan/v2/cancel/map': ofPerson(ending('CANCELED')),
  'POST /plan/v2/complete/map': ofPerson(ending('COMPLETED')),

  'POST /plan/v2/edit/map': ofPerson(async (request, personId) => {
    // Separates the two fields that belong inside `projections` from those that replace the plan's
    // own fields directly.
    const { milestones, target, ...choices } = await readBody(request, Edit);
    const plan = plansOf(personId).find(isActive);
    if (!plan) throw new Refusal(404, 'The person has no active plan.');
    // A plan without projections stays without them, whatever was sent. Otherwise a field that's
    // left out keeps its old value: sending just `target` leaves the milestones alone.
    const projections = plan.projections && {
      ...plan.projections,
      ...(milestones && { milestones }),
      ...(target && { target }),
    };
    // The order of the spreads matters: the sent choices have to come after the plan to override
    // it.
    return json(describeProgram(putPlan({ ...plan, ...choices, projections })));
  }),

  'GET /goals/v1/map': ofPerson(goals),
  'GET /goals/v1/iam': ofAlias(goals),
  'GET /goals/v1/questionnaire/id/map': ofPerson(questionnaireId),
  'GET /goals/v1/questionnaire/id/iam': ofAlias(questionnaireId),
} satisfies Service['routes'];
