import type { DateTime } from 'luxon';

import type { ConsumableType, MealType } from '#nutrition/base';

// A week's meals as the meal plan service describes them. Unknown values are absent.

export interface MealPlanIngredient {
  name?: string;
  quantity?: number;
  /** One of `IngredientUnit`, or a key that this version doesn't know. */
  unit?: string;
}

/** A recipe that is planned, or could be. */
export interface MealPlanConsumable {
  /** The recipe's content id in the catalog. */
  id?: string;
  revisionId?: string;
  type?: ConsumableType;
  displayName?: string;
  /** The asset id of the recipe's picture. */
  imageAssetId?: string;
  providerName?: string;
  providerIconAssetId?: string;
  totalTimeInMinutes?: number;
  ingredients?: readonly MealPlanIngredient[];
  /**
   * The eating styles and restrictions that the recipe suits, such as "VEGAN" or "NUT_FREE". The
   * plan adds them.
   */
  tags?: readonly string[];
}

/**
 * Shares of the macronutrients. The service gives fractions, `getMacronutrientRatio` of the planner
 * gives percentages.
 */
export interface MacronutrientRatio {
  carbRatio: number;
  proteinRatio: number;
  fatRatio: number;
}

export interface NutritionalMetadata {
  calories?: number;
  macronutrientRatio?: MacronutrientRatio;
  vegetableServings?: number;
  fruitServings?: number;
}

export interface AdherenceMetadata {
  markedAsEaten?: boolean;
  /** The time of the last change, in epoch milliseconds. */
  lastModifiedTime?: number;
  servingsConsumed?: number;
}

/** Who chose a meal. The service may replace its own choices when the person's diet changes. */
export type MealChooser = 'PERSON' | 'SERVICE';

/** One planned meal. */
export interface MealComponentView {
  mealComponentId: string;
  /** The meal's day in the phone's calendar, such as "2026-12-31". */
  canonicalDate?: string;
  mealType?: MealType;
  consumable?: MealPlanConsumable;
  servingCount?: number;
  /** Who chose the meal. Without this, it counts as the person's choice. */
  chosenBy?: MealChooser;
  nutritionalMetadata?: NutritionalMetadata;
  adherenceMetadata?: AdherenceMetadata;
}

export interface MealPlanSummary {
  /** The range of days, written like `canonicalDate`. Both limits are included. */
  customTimeRange?: { period?: string; startDayString?: string; endDayString?: string };
  nutritionalMetadata?: NutritionalMetadata;
  mealComponentViews?: readonly MealComponentView[];
}

export interface MealPlanSummaryResponse {
  /** One summary for the whole requested range, or none without a plan. */
  mealPlanSummaries?: readonly MealPlanSummary[];
}

/** The attributes of a planned meal that are needed to delete it and put it back. */
export interface MealComponentAttributes {
  mealComponentId: string;
  date: DateTime;
  mealType: MealType;
  servingCount?: number;
  /**
   * Who chose the meal. This is required, because a meal that is put back without it becomes the
   * person's own.
   */
  chosenBy: MealChooser | undefined;
  consumable: MealPlanConsumable;
}

/** A recipe as the presentation service describes it for a card. */
export interface MealCardData {
  key: string;
  contentId: string;
  contentVersion: string;
  displayName: string;
  providerName: string;
  /** The picture's address, or "". */
  imageUrl: string;
  /**
   * Further facts, such as "totalTime" in minutes, "mealType", "eatingStyle" and
   * "dietaryConsiderations".
   */
  nutritionMetadata: Readonly<Record<string, string>>;
  onPress: () => void;
}
