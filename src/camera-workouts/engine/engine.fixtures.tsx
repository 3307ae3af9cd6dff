import { act } from '@testing-library/react';
import { DateTime } from 'luxon';
import { onTestFinished, vi } from 'vitest';

import { domainState } from '#camera-workouts/base';
import { createFlowDirectorPublishers } from '#camera-workouts/capture';
import {
  aiwActionCreators,
  createCatalogExercise,
  createExerciseState,
  createExperienceState,
  createRoundState,
  getAiwState,
} from '#camera-workouts/slice';
import { AiwLogger, type ExperienceStage } from '#camera-workouts/vocabulary';
import { dispatch } from '#core/store';
import { aiwManifest } from '#manifest/camera-workouts';
import { renderPages } from '#simulator/testing';

import { createBaseServices } from './director/createWorkoutServices';
import { useWorkoutPage } from './director/useWorkoutPage';
import { createInterruptHandlers } from './interrupts/InterruptHandlers';
import { createExperienceLifecycle } from './stages/ExperienceLifecycle';

const { setExperience, setExperienceStage, setIsPitchValid } = aiwActionCreators;

function WorkoutPage() {
  useWorkoutPage();
  return null;
}

const EMPTY = { screen: () => null };
/** The pages of a workout, without content. */
export const EMPTY_PAGES = {
  AiwIngressPage: EMPTY,
  AiwDetailsPage: EMPTY,
  AiwSetupPages: { screen: WorkoutPage },
  AiwExperience: { screen: WorkoutPage },
};

/** Creates a workout with one exercise of two repetitions. */
function createShortWorkout() {
  const exercise = createCatalogExercise({
    exerciseId: 'id',
    exerciseTypeId: 'pushup',
    repetitionsRequired: 2,
  });
  const exercises = [
    createExerciseState({
      adaptationId: 'a',
      adaptationExercise: { BASIC: exercise, MEDIUM: exercise, ADVANCED: exercise },
    }),
  ];
  const rounds = [createRoundState({ roundProperties: { roundId: 'r' }, exercises })];
  return createExperienceState({
    interactiveState: { rounds, videosInPlaylist: [], videosAlreadyPlayed: [] },
  });
}

/**
 * Follows the stages and interrupts of a workout, which begins in the given stage with the phone in
 * the right position.
 */
export async function followWorkout(
  stage: ExperienceStage,
  firstPage: keyof typeof EMPTY_PAGES = 'AiwIngressPage',
) {
  const view = await renderPages(EMPTY_PAGES, firstPage, undefined, {
    slices: { aiwDomain: aiwManifest },
    beneath: ['Programs'],
  });
  domainState.next('active');
  dispatch(setExperience(createShortWorkout()));
  dispatch(setExperienceStage(stage));
  dispatch(setIsPitchValid(true));

  const finished: string[] = [];
  const base = createBaseServices({
    logger: AiwLogger,
    sessionMetadata: {
      sessionId: 'session',
      workoutMode: 'Interactive',
      catalogId: 'catalog',
      workoutTitle: 'Short',
      sessionStartTime: DateTime.now(),
    },
    signal: new AbortController().signal,
    fatalError: { onError: (_stage, code) => void finished.push(code) },
    onFinishedSubFlow(subFlow, status = 'COMPLETED') {
      finished.push(`${subFlow} ${status}`);
    },
  });
  const services = { ...base, publishers: createFlowDirectorPublishers(base) };
  const lifecycle = createExperienceLifecycle(services);
  const interrupts = createInterruptHandlers(services);
  interrupts.subscribeAll();
  onTestFinished(() => {
    interrupts.unsubscribeAll();
    lifecycle.endExperience();
    base.metrics.dispose();
    base.statumState.dispose();
    base.timeouts.dispose();
  });

  return {
    ...view,
    /** The parts that were reported as finished. */
    finished,
    lifecycle,
    interrupts,
    stage: () => getAiwState().experienceState.experienceStage,
    interrupt: () => getAiwState().experienceState.interruptState.interruptType,
    /** Lets time pass, and then pages and subscribers update. Needs fake timers. */
    pass: (milliseconds = 1) => act(() => vi.advanceTimersByTimeAsync(milliseconds)),
  };
}
