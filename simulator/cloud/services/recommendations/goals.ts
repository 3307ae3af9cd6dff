import { simulatedState } from '#simulator/state';

const GOALS = ['LOSE_FAT', 'MOVE_BETTER', 'GAIN_MUSCLE', 'CARDIO_OVERALL'] as const;

const goals = simulatedState<Record<string, string>>('cloud.recommendations.goals', () => ({}));

/** What the person has answered in the plan's questionnaire. */
export const goalOf = (personId: string) => goals.get()[personId] ?? GOALS[0];

/** It holds for the next plan. */
export const setGoal = (personId: string, goal: (typeof GOALS)[number]) =>
  goals.update((all) => ({ ...all, [personId]: goal }));
