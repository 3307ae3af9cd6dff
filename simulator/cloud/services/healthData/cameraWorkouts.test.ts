/*
 * Checks the made-up camera workouts through the GraphQL endpoint and not in the store. The tests
 * add workouts for one person, ask as that person for those between two times, and parse the
 * answer, so that a wrong shape fails before any figure is compared.
 */
import { DateTime } from 'luxon';
import * as v from 'valibot';
import { expect, it } from 'vitest';

import { askAs } from './askAs';
import { addCameraWorkouts } from './cameraWorkouts';

const Movements = v.object({ perfectRepsPercentage: v.number() });
const Edge = v.object({
  sessionSummary: v.object({ workoutsAIMovementsV2: v.nullable(Movements) }),
});
const Answer = v.object({
  data: v.object({ workoutsBetween: v.object({ edges: v.array(Edge) }) }),
});

async function sessionsBetween(after: DateTime, before: DateTime, creationType?: string) {
  const answer = await askAs(
    'maya',
    `query ($after: String!, $before: String!, $creationType: CreationType) {
      workoutsBetween(after: $after, before: $before, creationType: $creationType) {
        edges {
          sessionSummary {
            ... on ActivitySessionSummary {
              workoutsAIMovementsV2 { ... on WorkoutsAIMovementsV2 { perfectRepsPercentage } }
            }
          }
        }
      }
    }`,
    { after: after.toISO(), before: before.toISO(), creationType },
  );
  return v.parse(Answer, answer).data.workoutsBetween.edges;
}

it('has 90 days of workouts before the camera, whose form gets better', async () => {
  addCameraWorkouts('person-maya');
  addCameraWorkouts('person-maya');
  const now = DateTime.now();
  const since = now.minus({ days: 90 });
  // Sessions without movements drop out here, so what remains is the percentages in the order of
  // the answer.
  const readForm = async (creationType?: string) =>
    (await sessionsBetween(since, now, creationType)).flatMap(
      ({ sessionSummary }) => sessionSummary.workoutsAIMovementsV2?.perfectRepsPercentage ?? [],
    );
  const form = await readForm('WorkoutsAI');
  // 18 is the default count: the second call found the ids of the first and added nothing.
  expect(form).toHaveLength(18);
  expect(await readForm()).toEqual(form);
  // The edges come newest first, so better form over time means that the percentages fall or stay
  // level along the list, from 77 to 23.
  expect(form).toEqual(form.toSorted((one, other) => other - one));
});

it('tells those that start from one time up to another', async () => {
  addCameraWorkouts('person-maya', 1);
  // The one workout is put at 07:00 yesterday, so this relies on a clock that stands one day
  // later.
  const start = DateTime.fromISO('2025-06-12T07:00');
  const countBetween = async (after: DateTime, before: DateTime) =>
    (await sessionsBetween(after, before)).length;

  // One millisecond is enough: the lower limit is included and the upper one isn't. A workout that
  // is merely under way at the lower limit isn't told.
  expect(await countBetween(start, start.plus(1))).toBe(1);
  expect(await countBetween(start.plus(1), start.plus({ minutes: 30 }))).toBe(0);
  expect(await countBetween(start.minus({ minutes: 30 }), start)).toBe(0);
  expect(await countBetween(start, start.minus({ days: 3 }))).toBe(0);
});
