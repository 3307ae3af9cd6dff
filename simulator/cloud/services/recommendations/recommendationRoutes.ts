/*
 * Answers the requests for recommended workouts: a plan's week for the second generation, a set
 * for the first, and the dates of the next assessments. Each route reads its input and looks the
 * plan up among the person's own before describing it. The descriptions are computed anew for each
 * request; the only thing stored here is a plan's count of updates. Paths ending in "map" and
 * "iam" share their handlers and differ in how the person is found.
 */
import * as v from 'valibot';

import { done, json, Refusal } from '../../serving/answers';
import { changesNothing } from '../../serving/changes';
import { readBody } from '../../serving/readBody';
import type { Service } from '../../serving/Service';
import { TimeZone } from '../../serving/TimeZone';
import { ofAlias, ofPerson, type Answer } from './access';
import { assessmentsFor, nextAssessmentDate, type AssessmentType } from './nextAssessmentDate';
import { isActive, plansOf, putPlan, requirePlan } from './store';
import { describeSet, describeWeek } from './weeks';

const weekOf = (personId: string, programId: string | null, planWeek: number) => {
  const plan = requirePlan(personId, programId);
  // The negated comparison also catches NaN. A query without planWeek gives Number(null), which is
  // 0, and "abc" gives NaN; both are refused.
  if (!(planWeek >= 1)) throw new Refusal(400, 'There is no such week.');
  return json({ plan: describeWeek(plan, planWeek) });
};

const computeWeek: Answer = async (request, personId) => {
  changesNothing(request);
  const asked = v.object({ planWeek: v.number(), programId: v.string() });
  const { planWeek, programId } = await readBody(request, asked);
  return weekOf(personId, programId, planWeek);
};

const recommendedSet: Answer = async (request, personId) => {
  changesNothing(request);
  const asked = v.object({ planID: v.string(), treatmentID: v.string(), user_timezone: TimeZone });
  const { planID } = await readBody(request, asked);
  return json(describeSet(requirePlan(personId, planID)));
};

export const recommendationRoutes = {
  'POST /compute-recommendations/v1/map': ofPerson(computeWeek),
  'POST /compute-recommendations/v1/iam': ofAlias(computeWeek),
  'POST /recommendations/v2/map': ofPerson(recommendedSet),
  'POST /recommendations/v2/iam': ofAlias(recommendedSet),
  'GET /recommendations/v3/map': ofPerson(({ url }, personId) => {
    // A missing programId stays null, which equals no plan's id, so requirePlan answers 404.
    const { searchParams } = new URL(url);
    return weekOf(personId, searchParams.get('programId'), Number(searchParams.get('planWeek')));
  }),

  'PUT /recommendations/v1/update/map': ofPerson(async (request, personId) => {
    const asked = v.object({ recommendationsSetID: v.string(), planID: v.string() });
    const { recommendationsSetID, planID } = await readBody(request, asked);
    const plan = requirePlan(personId, planID);
    // The same request, sent again, doesn't skip another set.
    if (describeSet(plan).recommendationsSetId === recommendationsSetID) {
      // With no updates the set's id ends in "-set-1". Counting one makes it "-set-2" and moves
      // the choice of workouts on, so a repeat that still names "-set-1" no longer matches and is
      // merely acknowledged.
      putPlan({ ...plan, updates: plan.updates + 1 });
    }
    return done();
  }),

  'POST /recommendations/v1/benchmarks/map': ofPerson(async (request, personId) => {
    changesNothing(request);
    const asked = v.object({ planID: v.optional(v.string()), userTimezone: TimeZone });
    const { userTimezone } = await readBody(request, asked);
    // Unlike in the second version below, the plan's goal plays no part here.
    const plan = plansOf(personId).find(isActive);
    const dateOf = (type: AssessmentType) =>
      nextAssessmentDate(type, { personId, userTimezone }, plan);
    return json({
      recommendationsSetId: `${plan?.id}-benchmarks`,
      recommendedContent: [
        { date: dateOf('BodyScan'), contentType: 'BODY_SCAN' },
        { date: dateOf('Movement'), contentType: 'MOVEMENT_SCAN' },
      ],
    });
  }),

  'POST /recommendations/v2/benchmarks/map': ofPerson(async (request, personId) => {
    changesNothing(request);
    const asked = v.object({ goal: v.optional(v.string()), userTimezone: TimeZone });
    // Without a goal in the request, the plan's goal is compared with itself below, so any active
    // plan counts.
    const { goal, userTimezone } = await readBody(request, asked);
    // The running plan only counts if it has the same goal.
    const plan = plansOf(personId).find((one) => isActive(one) && one.goal === (goal ?? one.goal));
    // The goal alone decides which assessments are listed; the plan only influences their dates.
    return json({
      recommendationsSetId: `${plan?.id}-benchmarks`,
      recommendedContent: assessmentsFor(goal).map((assessmentType) => ({
        date: nextAssessmentDate(assessmentType, { personId, userTimezone }, plan),
        assessmentType,
      })),
    });
  }),
} satisfies Service['routes'];
