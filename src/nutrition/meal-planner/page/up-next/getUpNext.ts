import type { DateTime } from 'luxon';

import type { MealComponentView } from '#nutrition/client';
import { ONE_MINUTE_MS } from '#platform/utilities';
import type { FilterParam } from '#programs/base';

import { getDurationStrings } from '../../menu/item/getDurationStrings';
import { getMealAttributes } from '../../menu/MealActions';
import type { MenuSection } from '../../menu/MenuListContainer';
import { isEaten } from '../week/planSummary';
import type { UpNextCardProps } from './UpNextCardProps';

function toCard(
  meal: MealComponentView,
  date: DateTime,
  imageSrcMap: ReadonlyMap<string, string>,
): UpNextCardProps {
  const { displayName, id, revisionId, totalTimeInMinutes, ...pictures } = meal.consumable ?? {};
  const findPicture = (assetId = '') => imageSrcMap.get(assetId) ?? '';
  return {
    ...getMealAttributes(meal, date),
    cardType: 'MEAL',
    testID: `up-next-card-${meal.mealComponentId}`,
    cardImageUrl: findPicture(pictures.imageAssetId),
    iconImageUrl: findPicture(pictures.providerIconAssetId),
    adherenceMetadata: meal.adherenceMetadata,
    title: displayName ?? '',
    subtitle:
      totalTimeInMinutes === undefined
        ? ''
        : getDurationStrings(totalTimeInMinutes * ONE_MINUTE_MS),
    contentId: id ?? '',
    contentVersion: revisionId ?? '',
  };
}

/**
 * The meals left for today, or an empty card, and tomorrow's meals if they are in the same week.
 */
export function getUpNext(
  menuSectionList: readonly MenuSection[],
  today: DateTime,
  imageSrcMap: ReadonlyMap<string, string>,
  recipeFilters: readonly FilterParam[],
): UpNextCardProps[] {
  const getCards = (day: DateTime) =>
    menuSectionList
      .filter(({ date }) => date.hasSame(day, 'day'))
      .flatMap(({ date, data }) =>
        data.filter((meal) => !isEaten(meal)).map((meal) => toCard(meal, date, imageSrcMap)),
      );

  const todaysCards = getCards(today);
  const tomorrowsCards = getCards(today.plus({ days: 1 }));
  if (todaysCards.length > 0) return [...todaysCards, ...tomorrowsCards];
  return [{ cardType: 'EMPTY', testID: 'up-next-empty-card', recipeFilters }, ...tomorrowsCards];
}
