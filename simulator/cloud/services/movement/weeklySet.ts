import { DateTime } from 'luxon';
import * as v from 'valibot';

import { simulatedState } from '#simulator/state';

import { json, Refusal } from '../../serving/answers';
import type { Service } from '../../serving/Service';
import { ofPerson } from './access';
import { resultsOf } from './sessions';

const Summary = v.object({ recommendedSets: v.array(v.object({ id: v.string() })) });

/** How many sets further each person is, beyond those that the weeks bring. */
const steps = simulatedState<Partial<Record<string, number>>>(
  'cloud.movement.setSteps',
  () => ({}),
);

/** Moves on to the next set, as if the week had ended. */
export function moveToNextSet(personId: string): void {
  steps.update((all) => ({ ...all, [personId]: (all[personId] ?? 0) + 1 }));
}

/** The set of this week. The sets of the newest assessment take turns, and change each Monday. */
export function weeklySetOf(personId: string): string | undefined {
  const newest = resultsOf(personId).find(({ type }) => type === 'VfEvaluation');
  const summary = v.safeParse(Summary, newest?.sessionSummary);
  if (!newest || !summary.success) return undefined;

  const { recommendedSets: sets } = summary.output;
  const begun = DateTime.fromISO(newest.startTime).startOf('week');
  const weeks = Math.max(0, Math.round(DateTime.now().startOf('week').diff(begun, 'weeks').weeks));
  return sets[(weeks + (steps.get()[personId] ?? 0)) % sets.length]?.id;
}

export const recommendationRoutes = {
  'GET /recommendations/v1/person/weekly-corrective-set': ofPerson((_, { personId }) => {
    const id = weeklySetOf(personId);
    if (!id) throw new Refusal(404, 'Nothing is recommended before the first assessment.');
    return json({ id });
  }),
} satisfies Service['routes'];
