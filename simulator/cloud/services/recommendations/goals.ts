import { simulatedQuestionnaires } from '../questionnaires/questionnaires';

type Goal = 'LOSE_FAT' | 'MOVE_BETTER' | 'GAIN_MUSCLE' | 'CARDIO_OVERALL';

/**
 * The goal that the person has answered in the plan's questionnaire. It applies to the next plan.
 */
export const goalOf = (personId: string) => simulatedQuestionnaires.goalOf(personId) ?? 'LOSE_FAT';

/** Sets the goal, as if another phone had answered that question. */
export const setGoal = (personId: string, goal: Goal) =>
  simulatedQuestionnaires.answer(personId, { goal: [goal] });
