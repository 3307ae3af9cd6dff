import { useEffect, useState } from 'react';

import {
  BivoData,
  DEFAULT_HAS_OMIT_FEATURE_STATUS,
  interimExtractFeatureAttributeValueOrNull as valueOrNull,
  type BivoDataState,
  type BivoPayload,
} from '#biometrics/data';
import { filterMap } from '#platform/utilities';

import { FitnessLog } from './log';
import type { CountedWorkout } from './weeks';

type Workout = BivoPayload<'activityWorkout'>;

/** A week's points by intensity and day, in the same form as in the week's summary. */
export type DailyIntensityScores = NonNullable<
  BivoPayload<'activitySummary'>['dailyIntensityScores']
>;

export interface WorkoutListResult {
  state: 'Loading' | 'Success' | 'Error';
  /** The points of each day. Null while they aren't known, and without workouts. */
  intensityLevelDailyScores: DailyIntensityScores | null;
}

/**
 * Adds up the points of each day, as workouts of the same day share a bar. A deleted workout has no
 * points.
 */
function sumUp(
  workouts: readonly CountedWorkout[],
  states: ReadonlyMap<string, BivoDataState<Workout>>,
): DailyIntensityScores {
  const sumOf = (
    score: 'intenseActivityScore' | 'moderateActivityScore' | 'lightActivityScore',
  ) => {
    const days = new Map<number, number>();
    for (const { date, activitySessionId } of workouts) {
      const points = valueOrNull(states.get(activitySessionId)?.data?.[score]) ?? 0;
      days.set(date.weekday, (days.get(date.weekday) ?? 0) + points);
    }
    const value = [...days].map(([dayOfWeek, points]) => ({ dayOfWeek, value: points }));
    return { featureStatus: 'Available', value } as const;
  };
  return {
    High: sumOf('intenseActivityScore'),
    Medium: sumOf('moderateActivityScore'),
    Low: sumOf('lightActivityScore'),
    None: DEFAULT_HAS_OMIT_FEATURE_STATUS,
  };
}

/**
 * The points of the given workouts, which are followed for changes. If one can't be read, the list
 * is empty. Pass the same array as long as the workouts are the same.
 */
export function useActivityWorkoutListData(workouts: readonly CountedWorkout[]): WorkoutListResult {
  const [heard, setHeard] = useState<{
    workouts: readonly CountedWorkout[];
    states: ReadonlyMap<string, BivoDataState<Workout>>;
  }>();

  useEffect(() => {
    const states = new Map<string, BivoDataState<Workout>>();
    const stops = workouts.map(({ activitySessionId }) =>
      BivoData.activityData.workoutData.addListener(activitySessionId, (state) => {
        if (state.type === 'Error') FitnessLog.debug("A workout's points can't be loaded.");
        states.set(activitySessionId, state);
        setHeard({ workouts, states: new Map(states) });
      }),
    );
    return () => stops.forEach((stop) => stop());
  }, [workouts]);

  if (workouts.length === 0) return { state: 'Success', intensityLevelDailyScores: null };

  const states = heard?.workouts === workouts ? heard.states : undefined;
  const types = filterMap(workouts, (workout) => states?.get(workout.activitySessionId)?.type);
  if (types.includes('Error')) return { state: 'Error', intensityLevelDailyScores: null };
  if (!states || types.length < workouts.length || types.includes('Loading')) {
    return { state: 'Loading', intensityLevelDailyScores: null };
  }
  return { state: 'Success', intensityLevelDailyScores: sumUp(workouts, states) };
}
