import type { EatingStyle } from '#nutrition/base';
import type { NutritionEatingPreferences, PreferenceType } from '#nutrition/client';
import { followRestrictions } from '#nutrition/eating-styles';

import { getSelection } from '../../preferences/choices/getSelection';

export type Question = Exclude<PreferenceType, 'EatingStyle'>;
type Selection = readonly string[];
/** With those of the foods to avoid that a restriction has brought. */
type Answers = Readonly<Partial<Record<Question | 'foodsOfRestrictions', Selection>>>;

/**
 * The way to the first menu: over the questions, or from the card of an eating style, which asks
 * only what the person can't eat. Both end in the confirmation, and what was answered on one counts
 * on the other.
 */
export interface FirstMenu {
  phase: 'introduction' | 'question' | 'style' | 'confirmation' | 'planning';
  isByStyle: boolean;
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
  | { type: 'styleOpened'; eatingStyle: EatingStyle; known: Answers }
  | { type: 'answered'; selection: Selection }
  | { type: 'next' | 'back' | 'left' | 'confirmed' | 'failed' };

export const INTRODUCTION: FirstMenu = {
  phase: 'introduction',
  isByStyle: false,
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
  Object.fromEntries(
    questions.flatMap((question) => {
      const selection = getSelection(question, stored);
      return selection.length > 0 ? [[question, selection]] : [];
    }),
  );

export const getQuestion = ({ questions, place }: FirstMenu): Question =>
  questions[place] ?? 'MealTypes';

/** What the person has said, in the order of the questions. */
export const getAnswered = ({ answers }: FirstMenu): [Question, Selection][] =>
  getQuestions(true).flatMap((question) => {
    const selection = answers[question] ?? [];
    return selection.length > 0 ? [[question, selection]] : [];
  });

/** For who was only asked for an eating style. */
const MEALS_WITH_STYLE: Selection = ['BREAKFAST', 'LUNCH', 'DINNER'];

/** What it will be planned by, besides the eating style. */
export const getChoices = (menu: FirstMenu): [Question, Selection][] =>
  menu.answers.MealTypes?.length
    ? getAnswered(menu)
    : [['MealTypes', MEALS_WITH_STYLE], ...getAnswered(menu)];

function answer(state: FirstMenu, selection: Selection): FirstMenu {
  const question = getQuestion(state);
  const answers = { ...state.answers, [question]: selection };
  if (question !== 'DietaryConsiderations') return { ...state, answers };
  const { DislikedIngredients = [], foodsOfRestrictions = [] } = answers;
  const foods = followRestrictions(
    { DislikedIngredients, foodsOfRestrictions },
    state.answers.DietaryConsiderations ?? [],
    selection,
  );
  return { ...state, answers: { ...answers, ...foods } };
}

function goBack(state: FirstMenu): FirstMenu {
  const { phase, place, questions, isByStyle } = state;
  if (phase === 'confirmation' && questions.length > 0) return { ...state, phase: 'question' };
  if (phase === 'question' && place > 0) return { ...state, place: place - 1 };
  return { ...state, phase: isByStyle ? 'style' : 'introduction' };
}

function goOn(state: FirstMenu): FirstMenu {
  const { phase, place, questions } = state;
  const next = phase === 'question' ? place + 1 : 0;
  return next < questions.length
    ? { ...state, phase: 'question', place: next }
    : { ...state, phase: 'confirmation' };
}

export function advance(state: FirstMenu, event: FirstMenuEvent): FirstMenu {
  switch (event.type) {
    case 'questionsWanted': {
      const { questions, known } = event;
      const answers = { ...known, ...state.answers };
      return { ...INTRODUCTION, phase: 'question', questions, answers };
    }
    case 'styleOpened': {
      const answers = { ...event.known, ...state.answers };
      const questions: Question[] = answers.DietaryConsiderations?.length
        ? []
        : ['DietaryConsiderations'];
      const { eatingStyle } = event;
      return { phase: 'style', isByStyle: true, questions, place: 0, answers, eatingStyle };
    }
    case 'answered':
      return answer(state, event.selection);
    case 'next':
      return goOn(state);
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
