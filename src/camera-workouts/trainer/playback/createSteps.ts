import {
  followFilm,
  takeWorkoutStep,
  type WorkoutEffect,
  type WorkoutEvent,
} from '#camera-workouts/rules';
import { getAiwState } from '#camera-workouts/slice';
import { perfNow } from '#camera-workouts/vocabulary';
import { dispatch } from '#core/store';

import type { TrainerServices } from '../services';

/** Carries out the effects of events in a workout's rounds. */
export function createSteps({
  onFinishedSubFlow,
  videoSequencer,
}: Pick<TrainerServices, 'onFinishedSubFlow' | 'videoSequencer'>) {
  const events: WorkoutEvent[] = [];

  function perform(effect: WorkoutEffect) {
    const { assets, experienceState } = getAiwState();
    // A check-in has no clips to choose from, just one video.
    const isInteractive = experienceState.workoutMode === 'Interactive';
    if (effect.do === 'dispatch') {
      dispatch(effect.action);
    } else if (effect.do === 'finishStage') {
      onFinishedSubFlow(experienceState.experienceStage);
    } else if (effect.do === 'finishPause') {
      onFinishedSubFlow('PAUSE');
    } else if (isInteractive && effect.do === 'startIntro') {
      videoSequencer.onExerciseIntroStart(effect.exercise, assets.reducedVideoCollection);
    } else if (isInteractive) {
      videoSequencer.onExerciseOutro();
    }
  }

  return {
    /** Handles an event. If another one is still being handled, it waits. */
    take(event: WorkoutEvent) {
      events.push(event);
      if (events.length > 1) return;
      try {
        for (const next of events) takeWorkoutStep(getAiwState(), next, perfNow()).forEach(perform);
      } finally {
        events.length = 0;
      }
    },

    /** Carries out everything that is due at a position of a check-in's video. */
    followFilmTo(positionMs: number) {
      let before;
      do {
        before = getAiwState();
        followFilm(before, positionMs, perfNow()).forEach(perform);
      } while (before !== getAiwState());
    },
  };
}
