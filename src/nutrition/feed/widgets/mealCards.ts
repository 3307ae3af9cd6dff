import * as v from 'valibot';

import { MediaMetadataClient } from '#platform/media-metadata';
import { describeError, filterMap } from '#platform/utilities';
import { NavigationAction } from '#presentation/manifests';
import type { Nutrition } from '#presentation/schema';

import { MealCard } from './cardData';
import { log } from './log';

type MealCards = readonly Nutrition.NutritionMealCardV1[];

/** Creates a card, or undefined if its data can't be shown, so that the others still appear. */
export function orNothing<Card>(transform: () => Card): Card | undefined {
  try {
    return transform();
  } catch (error) {
    log.error(`A card is left out: ${describeError(error)}`);
    return undefined;
  }
}

const getAssetIdsFromMealCards = (mealCards: MealCards): string[] =>
  filterMap(mealCards, ({ imageAssetId }) => imageAssetId);

async function findPictures(assetIds: readonly string[]): Promise<ReadonlyMap<string, string>> {
  try {
    return await MediaMetadataClient.getImageSrcMapForAssetIds(assetIds);
  } catch (error) {
    log.error(`The recipes have no pictures: ${describeError(error)}`);
    return new Map();
  }
}

export async function transformZpxToMealCardsData(mealCards: MealCards = []) {
  const pictures = await findPictures(getAssetIdsFromMealCards(mealCards));
  return filterMap(mealCards, (card) =>
    orNothing(() =>
      v.parse(MealCard, {
        ...card.toJSON(),
        imageUrl: pictures.get(card.imageAssetId ?? ''),
        nutritionMetadata: Object.fromEntries(card.nutritionMetadata?.metadataMap ?? []),
        action: NavigationAction.fromNavigateToPage(card.navigateAction),
      }),
    ),
  );
}
