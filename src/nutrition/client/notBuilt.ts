import type { DateTime } from 'luxon';

import type { EatingStyle, FavoriteIngredient, FoodToAvoid, MealType } from '#nutrition/base';
import type { BrowsePage, FilterParam } from '#programs/base';

import type { NutritionEatingPreferences, PreferenceUpdate } from './preferences/records';
import type { MealPlanConsumable, MealPlanSummaryResponse } from './records';

// Not built yet: all of this answers "nothing known".

/** What the getters reject with when the preference isn't set. */
export class PreferenceNotFound extends Error {}

const notFound = async (): Promise<never> => {
  throw new PreferenceNotFound();
};

/** How the current person eats. It is on this phone alone. */
export const nutritionPreferencesClient = {
  getNutritionEatingPreferences: async (): Promise<NutritionEatingPreferences> => ({}),
  // Each rejects with `PreferenceNotFound` for what was never set.
  getEatingStyle: (): Promise<EatingStyle> => notFound(),
  getDietaryConsiderations: (): Promise<readonly string[]> => notFound(),
  getPreferredCuisines: (): Promise<readonly string[]> => notFound(),
  getDislikedIngredients: (): Promise<readonly FoodToAvoid[]> => notFound(),
  getFavoriteIngredients: (): Promise<readonly FavoriteIngredient[]> => notFound(),
  getShoppingDay: (): Promise<string> => notFound(),
  getMealTypes: (): Promise<readonly MealType[]> => notFound(),
  /** Keeps all others. Rejects when nothing was stored. */
  setPreference: async (_update: PreferenceUpdate): Promise<void> => {},
};

/** Which tips the person has closed. */
export const nutritionTipClient = {
  hasTipBeenSeen: async (_tipKey: string): Promise<boolean> => false,
  storeTips: async (_tipKey: string): Promise<void> => {},
  getAllSeenTips: async (): Promise<readonly string[]> => [],
  getTipSeenDate: async (_tipKey: string): Promise<DateTime | null> => null,
};

export interface GenerateHistoryWeek {
  /** The first day that was planned, which needn't be a Monday. */
  startDate: DateTime;
  endDate: DateTime;
}

/** Which week was planned last. */
export const generateHistoryClient = {
  getMostRecentGeneratedWeek: async (): Promise<GenerateHistoryWeek | null> => null,
  setMostRecentGeneratedWeek: async (_week: GenerateHistoryWeek): Promise<void> => {},
  clear: async (): Promise<void> => {},
};

/**
 * The meal plan of the current person. Each operation makes three attempts in ten seconds at most,
 * and rejects with one of the errors of this room.
 */
export const mealPlannerClient = {
  /** Both days belong to the range. */
  getMealPlanSummary: async (
    _startDate: DateTime,
    _endDate: DateTime,
  ): Promise<MealPlanSummaryResponse> => ({ mealPlanSummaries: [] }),
  /**
   * After a failure the same call never plans the meal twice, whether the service had stored it or
   * not: so a caller just calls again.
   */
  addConsumableToPlan: async (
    _date: DateTime,
    _mealType: MealType,
    _servingCount: number,
    _consumable: MealPlanConsumable,
  ): Promise<void> => {},
  deleteConsumableFromPlan: async (_mealComponentId: string): Promise<void> => {},
  /**
   * Plans these days by the stored preferences, and answers their plan. What was eaten or planned
   * by hand stays.
   */
  generateMealPlan: async (
    _startDate: DateTime,
    _endDate: DateTime,
  ): Promise<MealPlanSummaryResponse> => ({ mealPlanSummaries: [] }),
  logMealAdherence: async (_mealComponentId: string, _markedAsEaten: boolean): Promise<void> => {},
};

export interface PlanWeekRequest {
  /** Any day of the week. Nothing is planned for days that are over. */
  day: DateTime;
  /** Stored on the way: the change that makes a new plan necessary. */
  preference?: PreferenceUpdate;
}

/**
 * Plans a week by the stored preferences, and notes that it has. Stopped or failed half way, it
 * leaves no such note, and the planner's next opening plans that week. It answers the new plan.
 */
export const planWeek = async (_request: PlanWeekRequest): Promise<MealPlanSummaryResponse> => ({
  mealPlanSummaries: [],
});

/** Pages of recipes: "RecipesBrowse" is the list. */
export const catalogClient = {
  loadPage: async (
    _pageId: string,
    _filterParams?: readonly FilterParam[],
    _paginationToken?: string,
  ): Promise<BrowsePage> => ({ browsePageItems: { layoutType: 'List', cards: [] } }),
};

export const getRecipeFilters = (filter?: FilterParam): FilterParam[] => (filter ? [filter] : []);
/** What the person can't eat, as filters. */
export const getAllergensAsFilterParams = async (): Promise<FilterParam[]> => [];
/** The same after the eating style. */
export const getStoredPreferencesAsFilterParams = async (): Promise<FilterParam[]> => [];
/** Both: first the preferences, then the allergens alone. */
export const retrieveStoredPreferencesAndAllergens = async (): Promise<
  [preferences: FilterParam[], allergens: FilterParam[]]
> => [[], []];

/** Whether the person has an eating style, and so has finished the first run. */
export const useFtueStatus = async (): Promise<boolean> => false;
/** Whether there are meals to plan for the person. No, until it's known. */
export const useHasManagedMeals = (): boolean => false;
export const isDebugMenuEnabled = async (): Promise<boolean> => false;
export const useIsDebugMenuEnabled = (): boolean => false;
export const isFoodsILikeEnabled = async (): Promise<boolean> => false;
export const useIsFoodsILikeEnabled = (): boolean => false;
