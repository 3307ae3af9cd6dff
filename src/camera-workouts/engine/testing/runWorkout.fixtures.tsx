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

/** What happens once the workout comes to that moment for the first time. */
export interface ScriptEntry {
  at: Partial<WorkoutMoment>;
  happens: () => void;
}

export interface Diary {
  /** Each once, in its order. */
  moments: readonly WorkoutMoment[];
  clips: readonly string[];
  interrupts: readonly string[];
  /** How many repetitions were counted, in the order of the exercises: "squat_front 3". */
  counts: readonly string[];
  /** One, unless the workout was called back twice. */
  handedBack: readonly Result[];
  pageNames: readonly string[];
  /** The store, when all was over. */
  state: RAiwState;
}

/** As the players report. */
const TICK_MS = 250;
/** How long the person looks at a screen before they press its button. */
const THINKING_MS = 1000;
/** More than any sample takes with all that may come between. */
const LIMIT_MS = 8 * 60_000;

// Code that is loaded, signatures and checksums take real time.
const realTimeout = setTimeout;
const realImmediate = setImmediate;
const letOthersWork = () =>
  areWorkoutPreconditionsSatisfied(getAiwState().experienceState)
    ? new Promise((resolve) => void realImmediate(resolve))
    : new Promise((resolve) => void realTimeout(resolve, 1));

const isAt = (moment: WorkoutMoment, at: Partial<WorkoutMoment>) =>
  expect.objectContaining(at).asymmetricMatch(moment);

/** What the person does with the buttons of the workout's screens. */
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
 * A whole workout without a screen, on the real engine, store, phone and services: this only plays the
 * clips that are asked for, and presses the buttons. Set fake timers before.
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

/** A count of 0 is the beginning of an exercise. */
function countByExercise({ eventsState }: RAiwState): readonly string[] {
  const { workoutReps } = eventsState.ame;
  return workoutReps
    .filter((_, index) => !workoutReps[index + 1]?.count)
    .map(({ exerciseTypeId, count }) => `${exerciseTypeId} ${count}`);
}
