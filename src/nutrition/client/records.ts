import type { DateTime } from 'luxon';

import type { ConsumableType, MealType } from '#nutrition/base';

// A week's meals as the meal plan service tells them. What isn't known is absent.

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
  /** The pictures are known by the ids of their assets. */
  imageAssetId?: string;
  providerName?: string;
  providerIconAssetId?: string;
  totalTimeInMinutes?: number;
  ingredients?: readonly MealPlanIngredient[];
  /** The eating styles and restrictions that it suits: "VEGAN", "NUT_FREE". The plan tells them. */
  tags?: readonly string[];
}

/** The service tells fractions, `getMacronutrientRatio` of the planner percentages. */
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
  /** In epoch milliseconds. */
  lastModifiedTime?: number;
  servingsConsumed?: number;
}

/** What the service chose, it may replace when the person's diet changes. */
export type MealChooser = 'PERSON' | 'SERVICE';

/** One planned meal. */
export interface MealComponentView {
  mealComponentId: string;
  /** "2026-12-31", in the phone's calendar. */
  canonicalDate?: string;
  mealType?: MealType;
  consumable?: MealPlanConsumable;
  servingCount?: number;
  /** Unsaid, it counts as the person's own. */
  chosenBy?: MealChooser;
  nutritionalMetadata?: NutritionalMetadata;
  adherenceMetadata?: AdherenceMetadata;
}

export interface MealPlanSummary {
  /** The days are written like `canonicalDate`, and both belong to the range. */
  customTimeRange?: { period?: string; startDayString?: string; endDayString?: string };
  nutritionalMetadata?: NutritionalMetadata;
  mealComponentViews?: readonly MealComponentView[];
}

export interface MealPlanSummaryResponse {
  /** One for the whole range that was asked for, and none without a plan. */
  mealPlanSummaries?: readonly MealPlanSummary[];
}

/** A planned meal as a section hands it to what deletes it. */
export interface MealComponentAttributes {
  mealComponentId: string;
  date: DateTime;
  mealType: MealType;
  servingCount?: number;
  /** Never left out by mistake: a meal that is put back without it becomes the person's own. */
  chosenBy: MealChooser | undefined;
  consumable: MealPlanConsumable;
}

/** A recipe as the presentation service puts it on a card. */
export interface MealCardData {
  key: string;
  contentId: string;
  contentVersion: string;
  displayName: string;
  providerName: string;
  /** "" without a picture. */
  imageUrl: string;
  /** Among others "totalTime" in minutes, "mealType", "eatingStyle" and "dietaryConsiderations". */
  nutritionMetadata: Readonly<Record<string, string>>;
  onPress: () => void;
}
