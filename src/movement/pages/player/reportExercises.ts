import { braskMetrics, type Exercise } from '#movement/for-workouts';
import { sanitizeMetricString } from '#platform/metrics';

import { log } from '../../base/log';
import {
  braskAnalyticsEventLogger,
  EVENT_NAMES,
  logCorrectiveExerciseEvent,
} from '../../services/analytics';

/** A longer step between two reports of the player is a jump. */
const LONGEST_STEP_SECONDS = 1;

const toMetricName = ({ title }: Exercise): string => sanitizeMetricString(title);

/** Reports which exercises of a set are begun and done, and how long each was watched. */
export function reportExercises(exercises: readonly Exercise[]) {
  let current: { exercise: Exercise; videoIndex: number } | undefined;
  let seconds = 0;
  let lastPosition = 0;

  function takeCurrent() {
    const taken = current;
    current = undefined;
    return taken;
  }

  function end(): void {
    const ended = takeCurrent();
    if (!ended) return;
    const { exercise, videoIndex } = ended;
    logCorrectiveExerciseEvent(exercise.title, 'CORRECTIVE_EXERCISE_END', { videoIndex, seconds });
    braskMetrics.recordCounter(`correctiveExerciseEnd.${toMetricName(exercise)}`, 'Count', 1);
  }

  return {
    /** Call this at the beginning of each film. The exercise before it is then over. */
    begin(videoIndex: number): void {
      lastPosition = 0;
      if (current?.videoIndex === videoIndex) return;
      end();
      seconds = 0;
      const exercise = exercises[videoIndex];
      if (!exercise) {
        log.debug('Exercise index is exceeded the length of exercises this set.');
        return;
      }
      current = { exercise, videoIndex };
      logCorrectiveExerciseEvent(exercise.title, 'CORRECTIVE_EXERCISE_BEGIN', { videoIndex });
      braskMetrics.recordCounter(`correctiveExerciseBegin.${toMetricName(exercise)}`, 'Count', 1);
    },

    watchTo(position: number): void {
      const step = position - lastPosition;
      if (step > 0 && step < LONGEST_STEP_SECONDS) seconds += step;
      lastPosition = position;
    },

    /** The height of the present film's picture. */
    tellHeight(height: number): void {
      const name = current ? toMetricName(current.exercise) : 'unknown';
      for (const metric of [`brask_ce_resolution_${name}`, 'brask_ce_resolution']) {
        braskMetrics.recordDuration(metric, 'videoResolution', height);
      }
    },

    end,

    /** Reports an exercise that was left. After the last film's end, this does nothing. */
    cancel(): void {
      const left = takeCurrent();
      if (!left) return;
      const { exercise, videoIndex } = left;
      logCorrectiveExerciseEvent(exercise.title, 'CORRECTIVE_EXERCISE_CANCEL', { videoIndex });
      braskAnalyticsEventLogger.logViewNavigation(EVENT_NAMES.correctiveSessionCancelEventName);
    },
  };
}
