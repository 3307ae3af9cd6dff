import { DateTime } from 'luxon';
import * as v from 'valibot';

import { MEAL_TYPES } from '../../mealPlan/describeMeals';
import { Preferences } from '../../mealPlan/Preferences';
import { recipesFor } from '../../mealPlan/recipesFor';
import { mediaAddresses } from '../../mediaHost/mediaAddresses';
import type { Recipe } from '../../programCatalog/content/recipes';
import { toText } from '../../programCatalog/filters';
import { member, navigateAction, record, traits } from '../records';
import type { SimulatedSlot, SlotRequest } from '../SimulatedSlot';

const RATIO = 16 / 9;
const FOR_EACH_MEAL = 2;

type Eater = v.InferOutput<typeof Preferences>;

function toMealCard(recipe: Recipe, mealType: string, eater: Eater) {
  const { contentId, revisionId, title, provider, image, duration } = recipe;
  const { EatingStyle: style = '', DietaryConsiderations: mindful = [] } = eater;
  const { ALLERGENS: considerations = [] } = recipe.traits;
  // The reason for recommending this recipe. There is room for only one.
  const consideration = considerations.find((one) => mindful.includes(one)) ?? considerations[0];
  return record('Nutrition', 'NutritionMealCard', 1, {
    contentId,
    contentVersion: revisionId,
    displayName: title,
    providerName: provider.name,
    imageAssetId: image,
    nutritionMetadata: record('Nutrition', 'NutritionMetadata', 1, {
      metadataMap: {
        totalTime: String(duration.value),
        mealType: toText(mealType),
        eatingStyle: toText(style),
        dietaryConsiderations: toText(consideration ?? ''),
      },
    }),
    navigateAction: navigateAction(title, 'MyLabsRecipeDetailPage', {
      contentId,
      contentVersion: revisionId,
    }),
  });
}

/** Meal cards, which change each day. People who haven't said how they eat get none. */
function mealCardsFor({ customMetadata }: SlotRequest) {
  const told = v.safeParse(
    v.pipe(v.string(), v.parseJson(), Preferences),
    customMetadata.eatingPrefs,
  );
  if (!told.success || !told.output.EatingStyle) return [];
  const { ordinal } = DateTime.now();
  const chosen = new Set<Recipe>();
  return MEAL_TYPES.flatMap((mealType) => {
    const recipes = recipesFor(mealType, told.output, ordinal)
      // A recipe that suits both lunch and dinner is shown once.
      .filter((recipe) => !chosen.has(recipe))
      .slice(0, FOR_EACH_MEAL);
    recipes.forEach((recipe) => chosen.add(recipe));
    return recipes.map((recipe) => toMealCard(recipe, mealType, told.output));
  });
}

function staticCardFor({ customMetadata }: SlotRequest, isFirst: boolean) {
  const [title, action] = isFirst
    ? ['Plan a week of meals', navigateAction('Get started', 'MealPlanPage')]
    : [
        'Browse all recipes',
        navigateAction('Browse', 'NutritionRecipesBrowsePage', {
          preselectedDate: customMetadata.startDate,
        }),
      ];
  return record('Nutrition', 'NutritionFeedStaticCard', 2, {
    title,
    linkText: action.text,
    footerText: title,
    imageUrl: mediaAddresses.picture('food-market', RATIO),
    navigateAction: action,
    ...traits('nutrition-static-card'),
  });
}

// A widget without a cache: when preferences change, the cards change too.
const uncached = (widgetId: string) => traits(widgetId, { ttlMinutes: 0 });

/** The feed's slot: recipes that suit the person, and a last card that leads on. */
const feed: SimulatedSlot = {
  pageId: 'Homepage',
  slotName: 'nutrition-feed',
  widgets(request) {
    const mealCards = mealCardsFor(request);
    return [
      record('Nutrition', 'NutritionFeedCarousel', 2, {
        title: 'Recipes for you',
        mealCards,
        staticCard: staticCardFor(request, mealCards.length === 0),
        ...uncached('nutrition-feed-carousel'),
      }),
    ];
  },
};

const whatsNew: SimulatedSlot = {
  pageId: 'Homepage',
  slotName: 'nutrition-whats-new',
  widgets: () => [
    record('Homepage', 'FeedWhatsNewCard', 3, {
      header: 'New recipes for spring, summer and the days between',
      imageUrl: mediaAddresses.picture('food-garden', RATIO),
      imageAspectRatio: RATIO,
      key: 'nutrition-new-recipes',
      navigateAction: navigateAction('Plan your meals', 'MealPlanPage'),
      behaviors: [],
      priority: member(['Homepage', 'Priority', 3], 'medium', 2),
    }),
  ],
};

/** The meal planner's slot. */
const recommendedRecipes: SimulatedSlot = {
  pageId: 'Nutrition',
  slotName: 'nutrition-recommended-recipes',
  widgets: (request) => [
    record('Nutrition', 'NutritionFeedCarousel', 1, {
      title: 'Recommended for you',
      mealCards: mealCardsFor(request),
      ...uncached('nutrition-recommended-recipes'),
    }),
  ],
};

export const nutritionSlots = [feed, whatsNew, recommendedRecipes];
