// Reads a workout's progress from its experience state.

import type { InterruptType, RoundStage } from '#camera-workouts/vocabulary';

import type { RCatalogExercise } from './catalog';
import type { RExerciseState, RExperienceState, RRoundState } from './experience';

export const notFinishedRoundIndex = (rounds: readonly RRoundState[]): number =>
  rounds.findIndex(({ roundStage }) => roundStage !== 'DONE');

const isFinished = ({ exerciseStage }: RExerciseState) => exerciseStage === 'DONE';

export const notFinishedExerciseIndex = (exercises: readonly RExerciseState[]): number =>
  exercises.findIndex((exercise) => !isFinished(exercise));

export const getCurrentRound = ({ interactiveState }: RExperienceState): RRoundState | undefined =>
  interactiveState.rounds.find(({ roundStage }) => roundStage !== 'DONE');

function getNextRound({ interactiveState: { rounds } }: RExperienceState): RRoundState | undefined {
  const current = notFinishedRoundIndex(rounds);
  return current === -1 ? undefined : rounds[current + 1];
}

const unfinishedExercisesOf = (state: RExperienceState) =>
  getCurrentRound(state)?.exercises.filter((exercise) => !isFinished(exercise)) ?? [];

export const getCurrentExercise = (state: RExperienceState): RExerciseState | undefined =>
  unfinishedExercisesOf(state)[0];
export const getNextExercise = (state: RExperienceState): RExerciseState | undefined =>
  unfinishedExercisesOf(state)[1];
export const getNextRoundFirstExercise = (state: RExperienceState) =>
  getNextRound(state)?.exercises[0];

export const catalogExerciseFromExerciseState = ({
  adaptationExercise,
  exerciseLevel,
}: RExerciseState): RCatalogExercise => adaptationExercise[exerciseLevel];

export function isOnLastRound({ interactiveState: { rounds } }: RExperienceState): boolean {
  const current = notFinishedRoundIndex(rounds);
  return current !== -1 && current === rounds.length - 1;
}

export const isRoundAtStage = (round: RRoundState | undefined, stage: RoundStage): boolean =>
  round?.roundStage === stage;

export const isExperienceInterrupted = (interruptType: InterruptType): boolean =>
  interruptType !== 'NOT_INTERRUPTED';
