/*
 * Keeps the planned meals of all people in one list, and beside it the first answer to each
 * request. Changes replace the list with a new one and leave the old one as it was. Reading goes
 * through one function, which lets due deletions run before it filters by person.
 */
import { simulatedState } from '#simulator/state';

import { changesNothing } from '../../serving/changes';
import { newId } from '../../serving/newId';
import { carryOutDeletions, whenDeleted } from '../healthData/slices/dataDeletion';

export type MealType = 'BREAKFAST' | 'LUNCH' | 'DINNER' | 'SNACK';

/**
 * A recipe as somebody has planned it. It's answered as it was sent, with the recipe's own tags.
 */
export interface Consumable {
  id: string;
  revisionId?: string;
  type?: 'RECIPE';
  displayName?: string;
  imageAssetId?: string;
  providerName?: string;
  providerIconAssetId?: string;
  totalTimeInMinutes?: number;
  ingredients?: { name?: string; quantity?: number; unit?: string }[];
  tags?: string[];
}

export interface Meal {
  id: string;
  personId: string;
  /** The meal's day as "yyyy-MM-dd". */
  day: string;
  mealType: MealType;
  servingCount: number;
  consumable: Consumable;
  /** Who chose the meal. The service may replace its own choices. */
  chosenBy: 'PERSON' | 'SERVICE';
  createdTime: number;
  adherence?: { markedAsEaten: boolean; lastModifiedTime: number };
}

const meals = simulatedState<readonly Meal[]>('cloud.mealPlan.meals', () => []);
const answers = simulatedState<Record<string, unknown>>('cloud.mealPlan.answers', () => ({}));

// Other people's meals stay, and so do this person's meals that were created after the given time.
// One created exactly then goes too.
whenDeleted('ALL_DATA', (personId, before) =>
  meals.update((all) => all.filter((one) => one.personId !== personId || one.createdTime > before)),
);

export function mealsOf(personId: string): Meal[] {
  carryOutDeletions();
  return meals.get().filter((one) => one.personId === personId);
}

/**
 * Nothing here looks for a second meal of the same day and type. planMeals checks that itself
 * before it calls.
 */
export function addMeal(fields: Omit<Meal, 'id' | 'createdTime'>): Meal {
  const meal = { ...fields, id: `meal-${newId()}`, createdTime: Date.now() };
  meals.update((all) => [...all, meal]);
  return meal;
}

export const removeMeals = (ids: readonly string[]) =>
  meals.update((all) => all.filter(({ id }) => !ids.includes(id)));

/**
 * An unknown id changes nothing. A meal marked as not eaten keeps its adherence with false in it,
 * so planMeals may still replace it if the service chose it.
 */
export const markMeal = (id: string, markedAsEaten: boolean) =>
  meals.update((all) =>
    all.map((meal) =>
      meal.id === id
        ? { ...meal, adherence: { markedAsEaten, lastModifiedTime: Date.now() } }
        : meal,
    ),
  );

/** Does a person's request once. A known id gets its first answer again. */
export function doOnce(
  request: Request,
  key: { personId: string; requestId: string },
  work: () => object,
): unknown {
  // The person is part of the key, so the same request id from two people gives two separate
  // answers.
  const id = `${key.personId} ${key.requestId}`;
  const known = answers.get()[id];
  if (known) {
    changesNothing(request);
    return known;
  }
  const answer = work();
  // The answer is kept only once the work has returned. If the work throws, nothing is stored, and
  // a repeated request runs it again.
  answers.update((all) => ({ ...all, [id]: answer }));
  return answer;
}
