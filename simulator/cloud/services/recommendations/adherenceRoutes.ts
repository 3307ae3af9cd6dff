/*
 * Records which workouts a person did for a plan, lists them by day, and deletes plans on request.
 * Both PUT routes find the plan, turn the timestamp into a day in the plan's time zone, and hand
 * the workout to `count`, which writes it into the plan. The GET route reads the same list. The
 * first version finds the plan through the id of a recommendation set, the second through the
 * program's id, and it also requires a recommendation of that program.
 */
import { DateTime } from 'luxon';
import * as v from 'valibot';

import { done, json, Refusal } from '../../serving/answers';
import { readBody } from '../../serving/readBody';
import type { Service } from '../../serving/Service';
import { ofPerson } from './access';
import {
  deletePlans,
  isActive,
  putPlan,
  requirePlan,
  type CountedWorkout,
  type Plan,
} from './store';
import { isRecommended } from './weeks';

/**
 * Days in the form "2025-05-02" sort by text as they do by time, so the code below can compare
 * them as strings.
 */
const Day = v.pipe(v.string(), v.isoDate());

/**
 * These are bare entries and not a schema, so that each PUT route can spread them into an object
 * with its own further fields.
 */
const Workout = {
  activitySessionId: v.pipe(v.string(), v.nonEmpty()),
  content: v.object({ contentId: v.string(), contentType: v.string() }),
  timestamp: v.pipe(v.string(), v.isoTimestamp()),
};

/** The day of that timestamp in the plan's time zone. */
const dayOf = ({ userTimezone }: Plan, timestamp: string) =>
  DateTime.fromISO(timestamp).setZone(userTimezone).toISODate() ?? '';

/** Counts a workout. An activity session counts once, even if it's sent for several workouts. */
function count(plan: Plan, workout: CountedWorkout): Response {
  // Comes before the search for duplicates, so even a session that was already counted gets 409
  // once the plan has ended.
  if (!isActive(plan)) throw new Refusal(409, 'The plan has ended.');
  const { activitySessionId } = workout;
  // The first report wins. Sending a session again changes nothing, even with another
  // recommendation, but gets the same reply, so a client can repeat a request.
  if (!plan.counted.some((known) => known.activitySessionId === activitySessionId)) {
    putPlan({ ...plan, counted: [...plan.counted, workout] });
  }
  return done();
}

export const adherenceRoutes = {
  'PUT /adherence/v1/auto/map': ofPerson(async (request, personId) => {
    const asked = v.object({
      ...Workout,
      recommendationSetId: v.string(),
      source: v.literal('AUTO'),
    });
    const { activitySessionId, content, recommendationSetId, timestamp } = await readBody(
      request,
      asked,
    );
    // The plan's id is the part before the separator: "abc-set-2" gives "abc". Without a
    // separator, the whole text is taken as the id.
    const [id = ''] = recommendationSetId.split('-set-');
    const plan = requirePlan(personId, id);
    return count(plan, { day: dayOf(plan, timestamp), activitySessionId, content });
  }),

  'PUT /adherence/v2/auto/map': ofPerson(async (request, personId) => {
    const asked = v.object({
      ...Workout,
      recommendationId: v.string(),
      programId: v.string(),
    });
    const { activitySessionId, content, recommendationId, programId, timestamp } = await readBody(
      request,
      asked,
    );
    const plan = requirePlan(personId, programId);
    if (!isRecommended(plan, recommendationId)) {
      throw new Refusal(404, 'The program has no such recommendation.');
    }
    return count(plan, {
      day: dayOf(plan, timestamp),
      activitySessionId,
      content,
      recommendationId,
    });
  }),

  'GET /adherence/v2/map': ofPerson(({ url }, personId) => {
    const asked = v.safeParse(
      v.object({ from: Day, to: Day, planID: v.string() }),
      Object.fromEntries(new URL(url).searchParams),
    );
    if (!asked.success) throw new Refusal(400, v.summarize(asked.issues));
    const { from, to, planID } = asked.output;
    if (from > to) throw new Refusal(400, 'The dates are the wrong way round.');
    // Both ends belong to the range, so equal dates select that single day. A missing plan is
    // refused, whereas a plan without workouts in the range gives an empty list.
    const adherence = requirePlan(personId, planID)
      .counted.filter(({ day }) => day >= from && day <= to)
      .map(({ day, activitySessionId, content }) => ({ day, activitySessionId, content }));
    return json({ adherence });
  }),

  'DELETE /privacy/v1/user-data/map': ofPerson(async (request, personId) => {
    const asked = v.object({ deleteBefore: v.pipe(v.string(), v.isoTimestamp()) });
    const { deleteBefore } = await readBody(request, asked);
    // The timestamp becomes milliseconds since 1970, which takes its offset from UTC into account.
    deletePlans(personId, Date.parse(deleteBefore));
    return done();
  }),
} satisfies Service['routes'];
