// Carousels of recipes, for the feed and the meal planner.

import { record } from '../model/declareRecord';
import { familiesOf } from '../model/families';
import { listOf, mapOf, nested, text } from '../model/fields';
import { navigateAction, traits } from './coreFields';

const { struct, widget } = familiesOf('Nutrition');

/**
 * Data of a recipe. The keys are "totalTime" (in minutes), "mealType", "dietaryConsiderations" and
 * "eatingStyle".
 */
export const NutritionMetadata = struct('NutritionMetadata');
export class NutritionMetadataV1 extends record(NutritionMetadata, 1, {
  metadataMap: mapOf(text),
}) {}

export const NutritionMealCard = struct('NutritionMealCard');
export class NutritionMealCardV1 extends record(NutritionMealCard, 1, {
  contentId: text,
  contentVersion: text,
  displayName: text,
  providerName: text,
  imageAssetId: text,
  nutritionMetadata: nested(NutritionMetadataV1),
  navigateAction,
}) {}

/** The last card of a carousel. If the carousel is empty, it's the only one. */
export const NutritionFeedStaticCard = widget('NutritionFeedStaticCard');
export class NutritionFeedStaticCardV2 extends record(NutritionFeedStaticCard, 2, {
  title: text,
  linkText: text,
  footerText: text,
  imageUrl: text,
  navigateAction,
  ...traits,
}) {}

const carousel = { title: text, mealCards: listOf(nested(NutritionMealCardV1)) };

export const NutritionFeedCarousel = widget('NutritionFeedCarousel');
export class NutritionFeedCarouselV1 extends record(NutritionFeedCarousel, 1, {
  ...carousel,
  ...traits,
}) {}
export class NutritionFeedCarouselV2 extends record(NutritionFeedCarousel, 2, {
  ...carousel,
  staticCard: nested(NutritionFeedStaticCardV2),
  ...traits,
}) {}
