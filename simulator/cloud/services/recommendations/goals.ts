import { simulatedQuestionnaires } from '../questionnaires/questionnaires';

type Goal = 'LOSE_FAT' | 'MOVE_BETTER' | 'GAIN_MUSCLE' | 'CARDIO_OVERALL';

/** What the person has answered in the plan's questionnaire. It holds for the next plan. */
export const goalOf = (personId: string) => simulatedQuestionnaires.goalOf(personId) ?? 'LOSE_FAT';

/** As another phone's answer to that question. */
export const setGoal = (personId: string, goal: Goal) =>
  simulatedQuestionnaires.answer(personId, { goal: [goal] });
