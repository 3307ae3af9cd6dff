// A check-in's video, with positions in milliseconds. Its position tells which exercise is done,
// and moves the workout's steps.

import {
  getCurrentExercise,
  getCurrentRound,
  type RAiwState,
  type RCheckInExercise,
  type RCheckInState,
  type RChcekInTime,
} from '#camera-workouts/slice';
import type { ExperienceStage, VideoType, WorkoutVideoType } from '#camera-workouts/vocabulary';

import { isTrainerShown } from './stages';
import { takeWorkoutStep, type WorkoutEffect } from './steps';

const endOf = ({ startAt, duration }: RChcekInTime) => startAt + duration;
const isWithin = (time: RChcekInTime, positionMs: number) =>
  time.startAt <= positionMs && positionMs < endOf(time);

const PART_OF_STAGE: Readonly<Partial<Record<ExperienceStage, WorkoutVideoType>>> = {
  TRAINER_INTRO: 'workout_intro',
  WARMUP: 'warmup',
  COOLDOWN: 'cooldown',
  TRAINER_OUTRO: 'workout_outro',
};
const STAGE_PARTS = new Set<VideoType | WorkoutVideoType | undefined>(Object.values(PART_OF_STAGE));

const exerciseAt = ({ rounds }: RCheckInState, positionMs: number): RCheckInExercise | undefined =>
  rounds.flatMap(({ exercises }) => exercises).find(({ active }) => isWithin(active, positionMs));

export const isAtActiveExercise = (checkIn: RCheckInState, positionMs: number): boolean =>
  exerciseAt(checkIn, positionMs) !== undefined;

/** The time until the present exercise ends, or 0 if none is done. */
export function getRemainingExerciseTime(checkIn: RCheckInState, positionMs: number): number {
  const exercise = exerciseAt(checkIn, positionMs);
  return exercise ? endOf(exercise.active) - positionMs : 0;
}

/** The part that is playing. If a round has a pause, the pause counts and not the round. */
export const currentWorkoutVideoType = ({ workoutVideos }: RCheckInState, positionMs: number) =>
  workoutVideos
    .filter(({ timing }) => isWithin(timing, positionMs))
    .toSorted((one, other) => one.timing.duration - other.timing.duration)[0]?.videoType;

/** The starts of the parts in the progress bar, in order and without the first. */
export function getVideosAndRoundsIntroStartAt({ workoutVideos, rounds }: RCheckInState): number[] {
  const stageStarts = workoutVideos
    .filter(({ videoType }) => STAGE_PARTS.has(videoType))
    .map(({ timing }) => timing.startAt);
  const starts = new Set([...stageStarts, ...rounds.map(({ intro }) => intro.startAt)]);
  return [...starts].filter((start) => start > 0).toSorted((one, other) => one - other);
}

/** Where the next part begins. Undefined after the last one, as the video is then over. */
export const getNextPartStart = (checkIn: RCheckInState, positionMs: number): number | undefined =>
  getVideosAndRoundsIntroStartAt(checkIn).find((start) => start > positionMs);

const FILM_STAGES = ['TRAINER_INTRO', 'WARMUP', 'WORKOUT', 'COOLDOWN', 'TRAINER_OUTRO'] as const;

/** Where a stage begins. Undefined if the video doesn't have it. */
function getStageStart(checkIn: RCheckInState, stage: ExperienceStage): number | undefined {
  if (stage === 'WORKOUT') return checkIn.rounds[0]?.intro.startAt;
  const part = checkIn.workoutVideos.find(({ videoType }) => videoType === PART_OF_STAGE[stage]);
  return part?.timing.startAt;
}

function getStageEnd(checkIn: RCheckInState, stage: ExperienceStage): number {
  const later = FILM_STAGES.slice(FILM_STAGES.findIndex((filmed) => filmed === stage) + 1);
  const starts = later.map((next) => getStageStart(checkIn, next));
  return starts.find((start) => start !== undefined) ?? Infinity;
}

/** The round and exercise at the video's position. */
function getFilmed({ experienceState }: RAiwState) {
  const { checkInState, interactiveState } = experienceState;
  const round = getCurrentRound(experienceState);
  const exercise = getCurrentExercise(experienceState);
  const roundIndex = round ? interactiveState.rounds.indexOf(round) : -1;
  const filmedRound = checkInState.rounds[roundIndex];
  return {
    nextRound: checkInState.rounds[roundIndex + 1],
    filmedRound,
    filmedExercise: exercise && filmedRound?.exercises[round?.exercises.indexOf(exercise) ?? -1],
    exerciseStage: exercise?.exerciseStage,
  };
}

/** The next event that the video causes, and its position. */
function getNextEvent(state: RAiwState) {
  const { checkInState } = state.experienceState;
  const { nextRound, filmedExercise, exerciseStage } = getFilmed(state);
  if (!filmedExercise) {
    const at = nextRound?.intro.startAt ?? getStageEnd(checkInState, 'WORKOUT');
    return { event: 'clipsEnded', at } as const;
  }
  if (exerciseStage === 'INTRO') {
    return { event: 'clipsEnded', at: filmedExercise.active.startAt } as const;
  }
  return exerciseStage === 'DO_EXERCISE'
    ? ({ event: 'activePartEnded', at: endOf(filmedExercise.active) } as const)
    : ({ event: 'clipsEnded', at: endOf(filmedExercise.outro) } as const);
}

/**
 * The next step that is due at a position of the video. Steps never go back. Carry it out, and call
 * this again until nothing is due. At the end of the video, use Infinity: this completes the
 * remaining steps in order.
 */
export function followFilm(
  state: RAiwState,
  positionMs: number,
  now: number,
): readonly WorkoutEffect[] {
  const { workoutMode, experienceStage, checkInState } = state.experienceState;
  if (workoutMode !== 'CheckIn' || !isTrainerShown(experienceStage)) return [];
  if (experienceStage !== 'WORKOUT') {
    return positionMs >= getStageEnd(checkInState, experienceStage) ? [{ do: 'finishStage' }] : [];
  }
  const { event, at } = getNextEvent(state);
  return positionMs >= at ? takeWorkoutStep(state, event, now) : [];
}

/** The position at which the video continues after an exercise was skipped. */
export function getFilmPositionAfterSkip(state: RAiwState): number {
  const { filmedExercise, filmedRound, nextRound } = getFilmed(state);
  if (filmedExercise) return filmedExercise.intro.startAt;
  const last = filmedRound?.exercises.at(-1);
  return last
    ? endOf(last.outro)
    : (nextRound?.intro.startAt ?? getStageEnd(state.experienceState.checkInState, 'WORKOUT'));
}

/** The time until the person does the present exercise in the video. */
export function getTimeToActivePart(state: RAiwState): number {
  const { filmedExercise } = getFilmed(state);
  const { currentVideoProgressMs } = state.eventsState.videoProgressData;
  return filmedExercise ? filmedExercise.active.startAt - currentVideoProgressMs : Infinity;
}
