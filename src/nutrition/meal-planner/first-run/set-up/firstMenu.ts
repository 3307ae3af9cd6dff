import type { EatingStyle } from '#nutrition/base';
import type { NutritionEatingPreferences, PreferenceType } from '#nutrition/client';
import { preselectDislikes } from '#nutrition/eating-styles';

import { getSelection } from '../../preferences/choices/getSelection';

export type Question = Exclude<PreferenceType, 'EatingStyle'>;
type Selection = readonly string[];
type Answers = Readonly<Partial<Record<Question, Selection>>>;

/**
 * The way to the first menu: over the questions, or from the card of an eating style. Both end in
 * the confirmation.
 */
export interface FirstMenu {
  phase: 'introduction' | 'question' | 'style' | 'confirmation' | 'planning';
  /** None of them when it began with a card. */
  questions: readonly Question[];
  /** Of the present question, or the last one. */
  place: number;
  /** They stay when somebody leaves and begins again. */
  answers: Answers;
  eatingStyle: EatingStyle;
}

export type FirstMenuEvent =
  /** What is known already needn't be answered again. */
  | { type: 'questionsWanted'; questions: readonly Question[]; known: Answers }
  | { type: 'answered'; selection: Selection; optionId: string }
  | { type: 'styleOpened'; eatingStyle: EatingStyle }
  | { type: 'next' | 'back' | 'left' | 'confirmed' | 'failed' };

export const INTRODUCTION: FirstMenu = {
  phase: 'introduction',
  questions: [],
  place: 0,
  answers: {},
  eatingStyle: 'CLASSIC',
};

export const getQuestions = (asksForFavorites: boolean): Question[] => [
  'MealTypes',
  'DietaryConsiderations',
  'DislikedIngredients',
  ...(asksForFavorites ? (['FavoriteIngredients'] as const) : []),
  'PreferredCuisines',
  'ShoppingDay',
];

export const getKnownAnswers = (
  questions: readonly Question[],
  stored: NutritionEatingPreferences,
): Answers =>
  Object.fromEntries(questions.map((question) => [question, getSelection(question, stored)]));

export const getQuestion = ({ questions, place }: FirstMenu): Question =>
  questions[place] ?? 'MealTypes';

const MEALS_WITH_STYLE: Selection = ['BREAKFAST', 'LUNCH', 'DINNER'];

/** What it will be planned by, besides the eating style. */
export const getChoices = ({ questions, answers }: FirstMenu): [Question, Selection][] =>
  questions.length > 0
    ? questions.map((question) => [question, answers[question] ?? []])
    : [['MealTypes', MEALS_WITH_STYLE]];

function answer(state: FirstMenu, selection: Selection, optionId: string): FirstMenu {
  const question = getQuestion(state);
  const answers = { ...state.answers, [question]: selection };
  if (question === 'DietaryConsiderations' && selection.includes(optionId)) {
    answers.DislikedIngredients = preselectDislikes(answers.DislikedIngredients ?? [], optionId);
  }
  return { ...state, answers };
}

function goBack(state: FirstMenu): FirstMenu {
  const { phase, place, questions } = state;
  if (phase === 'confirmation') {
    return { ...state, phase: questions.length > 0 ? 'question' : 'style' };
  }
  return place > 0 ? { ...state, place: place - 1 } : { ...state, phase: 'introduction' };
}

export function advance(state: FirstMenu, event: FirstMenuEvent): FirstMenu {
  switch (event.type) {
    case 'questionsWanted': {
      const { questions, known } = event;
      const answers = { ...known, ...state.answers };
      return { phase: 'question', questions, place: 0, answers, eatingStyle: 'CLASSIC' };
    }
    case 'styleOpened':
      return { ...state, phase: 'style', questions: [], eatingStyle: event.eatingStyle };
    case 'answered':
      return answer(state, event.selection, event.optionId);
    case 'next':
      return state.phase === 'question' && state.place < state.questions.length - 1
        ? { ...state, place: state.place + 1 }
        : { ...state, phase: 'confirmation' };
    case 'back':
      return goBack(state);
    case 'left':
      return { ...state, phase: 'introduction' };
    case 'confirmed':
      return { ...state, phase: 'planning' };
    case 'failed':
      return { ...state, phase: 'confirmation' };
  }
}
