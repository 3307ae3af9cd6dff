import type { AdherenceMetadata, MealComponentAttributes } from '#nutrition/client';
import type { FilterParam } from '#programs/base';

export interface UpNextMeal extends MealComponentAttributes {
  cardType: 'MEAL';
  testID: string;
  /** Addresses of pictures, or "". */
  cardImageUrl: string;
  /** The provider's. */
  iconImageUrl: string;
  adherenceMetadata?: AdherenceMetadata;
  title: string;
  /** How long it takes. */
  subtitle: string;
  /** Of the recipe. */
  contentId: string;
  contentVersion: string;
}

export interface NothingUpNext {
  cardType: 'EMPTY';
  testID: string;
  /** What the recipes that it leads to must match. */
  recipeFilters: readonly FilterParam[];
}

export type UpNextCardProps = UpNextMeal | NothingUpNext;
