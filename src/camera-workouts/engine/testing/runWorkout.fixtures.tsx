import { act } from '@testing-library/react';
import { expect, vi } from 'vitest';

import {
  getWorkoutMoment,
  hasControlScreen,
  isCameraMounted,
  type WorkoutMoment,
} from '#camera-workouts/rules';
import {
  areWorkoutPreconditionsSatisfied,
  getAiwState,
  type RAiwState,
} from '#camera-workouts/slice';
import { subscribe } from '#core/store';
import { CameraViews } from '#native';

import { FlowDirector } from '../director/FlowDirector';
import { openEntryPage, startSample, type Result, type Sample } from './beginWorkout.fixtures';
import { createFilmPlayer, createSoundPlayers } from './players.fixtures';

/** Something to do when the workout first reaches a moment. */
export interface ScriptEntry {
  at: Partial<WorkoutMoment>;
  happens: () => void;
}

export interface Diary {
  /** All moments in their order, without repeats. */
  moments: readonly WorkoutMoment[];
  clips: readonly string[];
  interrupts: readonly string[];
  /** The number of repetitions of each exercise, in order, for example "squat_front 3". */
  counts: readonly string[];
  /** The workout's results. There's one, unless the workout has called back twice. */
  handedBack: readonly Result[];
  pageNames: readonly string[];
  /** The store's state at the end. */
  state: RAiwState;
}

/** The interval at which players report. */
const TICK_MS = 250;
/** How long the person looks at a screen before they press its button. */
const THINKING_MS = 1000;
/** The longest time of a run. It's more than any sample takes, even with interrupts. */
const LIMIT_MS = 8 * 60_000;

// Loading code, signatures and checksums need real time.
const realTimeout = setTimeout;
const realImmediate = setImmediate;
const letOthersWork = () =>
  areWorkoutPreconditionsSatisfied(getAiwState().experienceState)
    ? new Promise((resolve) => void realImmediate(resolve))
    : new Promise((resolve) => void realTimeout(resolve, 1));

const isAt = (moment: WorkoutMoment, at: Partial<WorkoutMoment>) =>
  expect.objectContaining(at).asymmetricMatch(moment);

/** Presses the buttons on the workout's screens like a person. */
function createHands() {
  let seen: string | undefined;
  let since = 0;

  return function press() {
    const state = getAiwState();
    const { experienceStage, interruptState } = state.experienceState;
    const button = findButton(state);
    const shown = button && `${experienceStage} ${interruptState.interruptType}`;
    if (shown !== seen) since = Date.now();
    seen = shown;
    if (button && Date.now() - since >= THINKING_MS) {
      seen = undefined;
      FlowDirector.instance?.finishedSubFlow(button);
    }
  };
}

function findButton({ experienceState, eventsState }: RAiwState) {
  const { experienceStage, interruptState } = experienceState;
  if (hasControlScreen(experienceState)) return interruptState.interruptType;
  const isDone =
    (experienceStage === 'SETUP_PAGE' && areWorkoutPreconditionsSatisfied(experienceState)) ||
    (experienceStage === 'LEVELER' && eventsState.leveler.isPitchValid);
  return isDone ? experienceStage : undefined;
}

/**
 * Runs a whole workout without a screen, but with the real engine, store and services and a
 * simulated phone. It only plays the requested clips, and presses the buttons. Set fake timers
 * first.
 */
export async function runWorkout(
  sample: Sample,
  script: readonly ScriptEntry[] = [],
): Promise<Diary> {
  const { pageNames, unmount } = await openEntryPage();
  const moments: WorkoutMoment[] = [];
  const clips: string[] = [];
  const interrupts: string[] = [];
  const waiting = new Set(script);
  let latest = '';
  const stopFollowing = subscribe(() => {
    const state = getAiwState();
    const moment = getWorkoutMoment(state);
    const name = Object.values(moment).join();
    if (name !== latest && !moments.some((known) => isAt(moment, known))) moments.push(moment);
    latest = name;
    const { interruptType } = state.experienceState.interruptState;
    if (interruptType !== (interrupts.at(-1) ?? 'NOT_INTERRUPTED')) interrupts.push(interruptType);
  });

  const handedBack = await startSample(sample);
  const run = FlowDirector.instance;
  if (!run) throw new Error('The workout has ended at once.');

  const { audioControl, playback } = run.services;
  const film = createFilmPlayer(playback, (clip) => clips.push(clip));
  const sounds = createSoundPlayers();
  audioControl.setAudioPlayerRefs(sounds.handles);
  const press = createHands();

  const begin = Date.now();
  let isCameraShown = false;
  while (FlowDirector.instance === run) {
    if (Date.now() - begin > LIMIT_MS) {
      throw new Error(`The workout doesn't end: ${JSON.stringify(moments.at(-1))}`);
    }
    for (const entry of waiting) {
      if (!isAt(getWorkoutMoment(getAiwState()), entry.at)) continue;
      waiting.delete(entry);
      entry.happens();
    }
    const isCameraWanted = isCameraMounted(getAiwState().experienceState.experienceStage);
    if (isCameraWanted !== isCameraShown) {
      isCameraShown = isCameraWanted;
      if (isCameraWanted) CameraViews.show('workout');
      else CameraViews.hide('workout');
    }
    press();
    film(TICK_MS);
    sounds.play(TICK_MS);
    await act(() => vi.advanceTimersByTimeAsync(TICK_MS));
    await letOthersWork();
  }

  if (isCameraShown) CameraViews.hide('workout');
  await act(() => vi.advanceTimersByTimeAsync(TICK_MS));
  stopFollowing();
  const state = getAiwState();
  const diary: Diary = {
    moments,
    clips,
    interrupts,
    counts: countByExercise(state),
    handedBack,
    pageNames: pageNames(),
    state,
  };
  unmount();
  return diary;
}

/** The last count of each exercise. A count of 0 begins a new one. */
function countByExercise({ eventsState }: RAiwState): readonly string[] {
  const { workoutReps } = eventsState.ame;
  return workoutReps
    .filter((_, index) => !workoutReps[index + 1]?.count)
    .map(({ exerciseTypeId, count }) => `${exerciseTypeId} ${count}`);
}
