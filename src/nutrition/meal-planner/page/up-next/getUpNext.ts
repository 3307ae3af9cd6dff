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

/** The hours at which meals are over. Others may be eaten until midnight. */
const OVER_AT: Readonly<Record<string, number | undefined>> = { BREAKFAST: 12, LUNCH: 16 };

const isToCome = (meal: MealComponentView, date: DateTime, now: DateTime) =>
  !isEaten(meal) && now < date.set({ hour: OVER_AT[meal.mealType ?? ''] ?? 24 });

/**
 * The meals left for today, or an empty card, and tomorrow's meals if they are in the same week.
 */
export function getUpNext(
  menuSectionList: readonly MenuSection[],
  now: DateTime,
  imageSrcMap: ReadonlyMap<string, string>,
  recipeFilters: readonly FilterParam[],
): UpNextCardProps[] {
  const getCards = (day: DateTime) =>
    menuSectionList
      .filter(({ date }) => date.hasSame(day, 'day'))
      .flatMap(({ date, data }) =>
        data
          .filter((meal) => isToCome(meal, date, now))
          .map((meal) => toCard(meal, date, imageSrcMap)),
      );

  const todaysCards = getCards(now);
  const tomorrowsCards = getCards(now.plus({ days: 1 }));
  if (todaysCards.length > 0) return [...todaysCards, ...tomorrowsCards];
  return [{ cardType: 'EMPTY', testID: 'up-next-empty-card', recipeFilters }, ...tomorrowsCards];
}
