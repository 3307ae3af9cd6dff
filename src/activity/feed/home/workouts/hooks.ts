/*
 * Supplies the workout card with its workout, its sentence and its metrics. The workout comes from
 * the day's watched summary, and the other two hooks run an effect when that object changes. The
 * sentence is looked up again after each new choice as well.
 */
import { useEffect, useRef, useState } from 'react';
import { concatAll, startWith, switchMap } from 'rxjs';

import type { ActivitySummaryWorkout } from '#activity/data';
import type { RelativeTimeDay } from '#platform/relative-time';
import { createLogger, describeError } from '#platform/utilities';

import { useWatchedSummary } from '../../useWatchedSummary';
import { homeFeedMetricsRecorder } from '../metrics';
import {
  ActivityWorkoutCelebratoryText,
  celebratoryTextChoices,
  type CelebratedWorkout,
} from './ActivityWorkoutCelebratoryText';

type Workout = ActivitySummaryWorkout | undefined;

const log = createLogger('ActivityHomeFeedWorkout');

export function useActivitySummaryWorkout(day: RelativeTimeDay, sessionId: string): Workout {
  const { workouts } = useWatchedSummary(day);
  return workouts.find((workout) => workout.sessionId === sessionId);
}

export function useWorkoutCelebratoryText(workout: CelebratedWorkout | undefined): string {
  const [text, setText] = useState('');

  useEffect(() => {
    if (!workout) return undefined;
    const find = async () => {
      try {
        // The array tells no sentence from a failure: `[null]` clears the text, while `[]` emits
        // nothing and leaves the old text.
        return [await ActivityWorkoutCelebratoryText.getMatchingWorkoutCelebratoryText(workout)];
      } catch (error) {
        log.warn(`The workout's sentence isn't known: ${describeError(error)}`);
        return [];
      }
    };
    // `startWith` makes the first lookup at once, and `switchMap` drops one still under way when a
    // new choice comes, so an old answer can't overwrite a newer one.
    const found = celebratoryTextChoices.pipe(startWith(undefined), switchMap(find), concatAll());
    const subscription = found.subscribe((sentence) => setText(sentence ?? ''));
    return () => subscription.unsubscribe();
  }, [workout]);

  return text;
}

function report(counter: 'workoutCardDeleted' | 'workoutCardUpdated', count: 0 | 1, what: string) {
  log.info(`Activity workout card ${what}.`);
  homeFeedMetricsRecorder.recordCounter(counter, 'Count', count);
}

export function useLogHomeFeedWorkoutCardUpdatedMetric(workout: Workout): void {
  const lastShown = useRef<Workout>(undefined);

  useEffect(() => {
    const last = lastShown.current;
    // The last workout is kept when it disappears, so its absence counts as a deletion, whereas a
    // card that never had one records 0.
    lastShown.current = workout ?? last;

    if (!workout) {
      if (last) report('workoutCardDeleted', 1, 'has been deleted');
      else report('workoutCardDeleted', 0, 'rendering empty workout');
    } else if (workout.sessionId === last?.sessionId) {
      // Only a workout with the same session id as the last gets here; a first one records
      // nothing.
      const isSame = workout.version === last.version;
      if (isSame) report('workoutCardUpdated', 0, 'rendering identical workout');
      else report('workoutCardUpdated', 1, 'has new workout version and updated');
    }
  }, [workout]);
}
