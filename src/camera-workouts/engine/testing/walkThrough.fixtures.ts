import {
  getWorkoutMoment,
  isTrainerShown,
  takeWorkoutStep,
  type WorkoutEvent,
} from '#camera-workouts/rules';
import { getAiwState, isExperienceInterrupted } from '#camera-workouts/slice';
import { perfNow } from '#camera-workouts/vocabulary';
import { dispatch } from '#core/store';

import type { WorkoutRun } from '../director/createWorkoutRun';

const CLIP_MS = 2000;

/** Not built yet: until the trainer's clips are played, each step that has some lasts two seconds. */
export function createWalkThrough(run: WorkoutRun) {
  let place = '';
  let shownFor = 0;
  let count = 0;
  let areCuesOver = false;

  function take(event: WorkoutEvent) {
    for (const effect of takeWorkoutStep(getAiwState(), event, perfNow())) {
      const { experienceStage } = getAiwState().experienceState;
      if (effect.do === 'dispatch') dispatch(effect.action);
      if (effect.do === 'finishPause') run.finishedSubFlow('PAUSE');
      if (effect.do === 'finishStage') run.finishedSubFlow(experienceStage);
    }
  }

  return function walk(milliseconds: number) {
    const state = getAiwState();
    const { experienceStage, interruptState } = state.experienceState;
    if (!isTrainerShown(experienceStage) || isExperienceInterrupted(interruptState.interruptType)) {
      return;
    }
    const { repetition = 0, ...moment } = getWorkoutMoment(state);
    const now = JSON.stringify(moment);
    if (now !== place) {
      place = now;
      shownFor = 0;
      count = 0;
      areCuesOver = false;
      if (moment.step === 'INIT_ROUND') take('entered');
      return;
    }
    shownFor += milliseconds;
    if (repetition !== count) {
      count = repetition;
      take('counted');
    } else if (moment.step === 'ROUND_OUTRO' && !areCuesOver) {
      areCuesOver = true;
      dispatch({ type: 'AIW_ADAPTIVE_AUDIO_CUES_ENDED', payload: undefined });
      take('cuesEnded');
    } else if (shownFor >= CLIP_MS && moment.step !== 'DO_EXERCISE') {
      shownFor = 0;
      if (experienceStage === 'WORKOUT') take('clipsEnded');
      else run.finishedSubFlow(experienceStage);
    }
  };
}
