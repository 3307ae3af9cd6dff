// The data of the cards, from the presentation service's records or from the phone's storage. A
// press can't be stored, so it's created from its action each time.

import * as v from 'valibot';

import { navigateByName } from '#core/navigation';
import {
  logNutritionStandardizedEvent,
  nutritionDomainFeedCarouselStaticCardTapEvent,
  nutritionFeedCardTapEvent,
} from '#nutrition/base';
import { getBrowsePageNavigateOptions } from '#nutrition/parts';
import type { NavigationAction } from '#presentation/manifests';

/** A text, which the service may leave out. */
const Text = v.fallback(v.string(), '');
const Id = v.pipe(v.string(), v.nonEmpty());

const Action = v.object({
  text: Text,
  navigateToPage: Id,
  navigateOptions: v.record(v.string(), v.unknown()),
});

const createNavFunctionFromProgramNavActions =
  ({ navigateToPage, navigateOptions }: NavigationAction) =>
  (): void =>
    navigateByName(navigateToPage, navigateOptions);

export const MealCard = v.pipe(
  v.object({
    contentId: Id,
    contentVersion: Text,
    displayName: Text,
    providerName: Text,
    imageUrl: Text,
    nutritionMetadata: v.record(v.string(), Text),
    action: Action,
  }),
  v.transform((card) => ({
    ...card,
    key: card.contentId,
    onPress: createNavFunctionFromProgramNavActions(card.action),
  })),
);

function pressStaticCard(action: NavigationAction, isEmptyState: boolean): void {
  const { navigateToPage: page, navigateOptions } = action;
  logNutritionStandardizedEvent(nutritionDomainFeedCarouselStaticCardTapEvent(isEmptyState, page));
  const isForRecipes = page === 'NutritionRecipesBrowsePage';
  navigateByName(page, isForRecipes ? getBrowsePageNavigateOptions(action) : navigateOptions);
}

export const StaticCard = v.pipe(
  v.object({
    key: Text,
    title: Text,
    linkText: Text,
    footerText: Text,
    imageUrl: Text,
    isEmptyState: v.boolean(),
    action: Action,
  }),
  v.transform((card) => ({
    ...card,
    onPress: () => pressStaticCard(card.action, card.isEmptyState),
  })),
);
export type StaticCardData = v.InferOutput<typeof StaticCard>;

export const FeedCarousel = v.object({
  title: Text,
  mealCards: v.array(MealCard),
  staticCard: v.optional(StaticCard),
  testID: v.optional(v.string()),
});
export type FeedCarouselData = v.InferOutput<typeof FeedCarousel>;

export const FeedCard = v.pipe(
  v.object({ headerText: Text, imageUrl: Text, cardKey: v.string(), action: Action }),
  v.transform((card) => ({
    ...card,
    footerText: card.action.text,
    testID: 'nutrition-zpx',
    onPressEntireCard() {
      if (card.action.navigateToPage === 'MealPlanPage') {
        logNutritionStandardizedEvent(nutritionFeedCardTapEvent);
      }
      createNavFunctionFromProgramNavActions(card.action)();
    },
  })),
);
export type FeedCardData = v.InferOutput<typeof FeedCard>;
