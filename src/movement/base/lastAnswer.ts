import { createSelector } from 'reselect';
import * as v from 'valibot';

import { dispatch, getActionCreators, getState, type RootDomainState } from '#core/store';
import { keepLastAnswer } from '#platform/loading';

import type { BraskStateParts } from '../store';
import { filterDatesThisWeek } from './dates';
import type { FullCorrectiveSet, SessionDataResult } from './records';
import { arrayOf, Assessment, Corrective, FullSet } from './schemas';

/** The number of results that a page needs, as it compares one with the one before it. */
export const ENOUGH_TO_COMPARE = 2;

type Recommendations = BraskStateParts['recommendations'];

/** Whether these are the sets that the result recommends. */
export const areSetsOf = (
  { sessionSummary: { recommendedSets } }: SessionDataResult,
  sets: readonly FullCorrectiveSet[],
): boolean =>
  sets.length === recommendedSets.length &&
  recommendedSets.every((recommended) => sets.some(({ id }) => id === recommended.id));

const days = v.optional(arrayOf(v.string()));

/** What the page and the cards show first. Films aren't included, as their addresses expire. */
const LastAnswer = v.object({
  /** The newest results. There may be more. */
  newestResults: v.array(Assessment),
  correctiveExercises: v.optional(arrayOf(FullSet)),
  correctiveSessionDates: days,
  manualAdherenceDates: days,
  manualAdherenceSessions: v.optional(arrayOf(Corrective)),
  workoutSessionDates: days,
});
type LastAnswer = v.InferOutput<typeof LastAnswer>;

const select =
  <Name extends keyof Recommendations>(name: Name) =>
  ({ braskDomain }: RootDomainState) =>
    braskDomain?.recommendations[name];

const selectLastAnswer = createSelector(
  [
    ({ braskDomain }: RootDomainState) => braskDomain?.sessionDataResultsState.sessionDataResults,
    select('correctiveExercises'),
    select('correctiveSessionDates'),
    select('manualAdherenceDates'),
    select('manualAdherenceSessions'),
    select('workoutSessionDates'),
  ],
  (
    results,
    sets,
    correctiveSessionDates,
    manualAdherenceDates,
    markedSessions,
    workoutSessionDates,
  ): LastAnswer | undefined =>
    results && {
      newestResults: results.slice(0, ENOUGH_TO_COMPARE),
      // Sets of an assessment that was deleted are left out.
      correctiveExercises: results[0] && sets && areSetsOf(results[0], sets) ? sets : undefined,
      correctiveSessionDates,
      manualAdherenceDates,
      // Older days are left out, as they can't be unmarked.
      manualAdherenceSessions: markedSessions?.filter(
        ({ dayString }) => filterDatesThisWeek([dayString]).length > 0,
      ),
      workoutSessionDates,
    },
);

const ofLastRun = new WeakSet<object>();

/** Whether a value still has to be asked for: it's missing, or only known from the last run. */
export const isUnasked = (value: object | undefined): boolean => !value || ofLastRun.has(value);

/**
 * Marks a list as still to be asked for, if the list before was. For lists that are only partly
 * new.
 */
export function keepUnasked<Value extends object>(before: object | undefined, value: Value): Value {
  if (isUnasked(before)) ofLastRun.add(value);
  return value;
}

/** Puts into the store what was known at the end of the last run. */
export const recallLastAnswer = keepLastAnswer({
  name: 'movement.lastAnswer',
  schema: LastAnswer,
  get: () => selectLastAnswer(getState()),
  restore({ newestResults, ...recommendations }) {
    for (const value of [newestResults, ...Object.values(recommendations)]) ofLastRun.add(value);
    const actions = getActionCreators();
    const { selectedSessionDataResult: selected = newestResults[0] } =
      getState().braskDomain?.sessionDataResultsState ?? {};
    dispatch(actions.recallResults(newestResults, selected));
    dispatch(actions.recallRecommendations(recommendations));
  },
});
