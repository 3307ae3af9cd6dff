import type { EatingStyle } from '#nutrition/base';
import type { NutritionEatingPreferences, PreferenceType } from '#nutrition/client';
import { followRestrictions } from '#nutrition/eating-styles';

import { getSelection } from '../../preferences/choices/getSelection';

export type Question = Exclude<PreferenceType, 'EatingStyle'>;
type Selection = readonly string[];
/** The answers so far, with the foods to avoid that a restriction has added. */
type Answers = Readonly<Partial<Record<Question | 'foodsOfRestrictions', Selection>>>;

/**
 * The state of the way to the first menu. It leads through the questions, or from the card of an
 * eating style, which only asks what the person can't eat. Both end in the confirmation, and
 * answers on one way count on the other.
 */
export interface FirstMenu {
  phase: 'introduction' | 'question' | 'style' | 'confirmation' | 'planning';
  isByStyle: boolean;
  questions: readonly Question[];
  /** The number of the present question, or of the last one. */
  place: number;
  /** The answers. They stay when the person leaves and begins again. */
  answers: Answers;
  eatingStyle: EatingStyle;
}

export type FirstMenuEvent =
  /** The questions to ask. Those with a known answer can be left out. */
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

/** The person's answers, in the order of the questions. */
export const getAnswered = ({ answers }: FirstMenu): [Question, Selection][] =>
  getQuestions(true).flatMap((question) => {
    const selection = answers[question] ?? [];
    return selection.length > 0 ? [[question, selection]] : [];
  });

/** The meals of people who were only asked for an eating style. */
const MEALS_WITH_STYLE: Selection = ['BREAKFAST', 'LUNCH', 'DINNER'];

/** The preferences by which the menu will be planned, except for the eating style. */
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
