import * as v from 'valibot';

import { ConsumableType, MealType } from '#nutrition/base';
import { ifReadable, readableItemsOf, type FieldsOf } from '#platform/utilities';

import type {
  AdherenceMetadata,
  MacronutrientRatio,
  MealComponentView,
  MealPlanConsumable,
  MealPlanIngredient,
  MealPlanSummary,
  MealPlanSummaryResponse,
  NutritionalMetadata,
} from '../records';

const Text = ifReadable(v.string());
const Amount = ifReadable(v.pipe(v.number(), v.finite()));
const Share = v.pipe(v.number(), v.finite());

const Ingredient = v.object({
  name: Text,
  quantity: Amount,
  unit: Text,
} satisfies FieldsOf<MealPlanIngredient>);

const Consumable = v.object({
  id: Text,
  revisionId: Text,
  type: ifReadable(v.enum(ConsumableType)),
  displayName: Text,
  imageAssetId: Text,
  providerName: Text,
  providerIconAssetId: Text,
  totalTimeInMinutes: Amount,
  ingredients: ifReadable(readableItemsOf('ingredients', Ingredient)),
  tags: ifReadable(v.array(v.string())),
} satisfies FieldsOf<MealPlanConsumable>);

export const Ratio = v.object({
  carbRatio: Share,
  proteinRatio: Share,
  fatRatio: Share,
} satisfies FieldsOf<MacronutrientRatio>);

const Nutrition = v.object({
  calories: Amount,
  macronutrientRatio: ifReadable(Ratio),
  vegetableServings: Amount,
  fruitServings: Amount,
} satisfies FieldsOf<NutritionalMetadata>);

const Meal = v.object({
  mealComponentId: v.pipe(v.string(), v.nonEmpty()),
  canonicalDate: ifReadable(v.pipe(v.string(), v.isoDate())),
  mealType: ifReadable(v.enum(MealType)),
  consumable: ifReadable(Consumable),
  servingCount: Amount,
  chosenBy: ifReadable(v.picklist(['PERSON', 'SERVICE'])),
  nutritionalMetadata: ifReadable(Nutrition),
  adherenceMetadata: ifReadable(
    v.object({
      markedAsEaten: ifReadable(v.boolean()),
      lastModifiedTime: Amount,
      servingsConsumed: Amount,
    } satisfies FieldsOf<AdherenceMetadata>),
  ),
} satisfies FieldsOf<MealComponentView>);

/** Planned meals. Those without an id are left out, and the others stay. */
export const Meals = readableItemsOf<MealComponentView>('meals', Meal);

/**
 * A value that may be missing, but not unreadable: a menu that seems to be missing would be
 * replaced.
 */
const ifPlanned = <Value>(schema: v.GenericSchema<unknown, Value>) =>
  v.pipe(
    v.nullish(schema),
    v.transform((value) => value ?? undefined),
  );

const Summary = v.object({
  customTimeRange: ifReadable(v.object({ period: Text, startDayString: Text, endDayString: Text })),
  nutritionalMetadata: ifReadable(Nutrition),
  mealComponentViews: ifPlanned(Meals),
} satisfies FieldsOf<MealPlanSummary>);

export const SummaryResponse = v.object({
  mealPlanSummaries: ifPlanned(readableItemsOf('plans', Summary)),
} satisfies FieldsOf<MealPlanSummaryResponse>);
