import type { AdherenceMetadata, MealComponentAttributes } from '#nutrition/client';
import type { FilterParam } from '#programs/base';

export interface UpNextMeal extends MealComponentAttributes {
  cardType: 'MEAL';
  testID: string;
  /** The picture's address, or "". So is the next one. */
  cardImageUrl: string;
  /** The address of the provider's logo. */
  iconImageUrl: string;
  adherenceMetadata?: AdherenceMetadata;
  title: string;
  /** The recipe's duration as a text. */
  subtitle: string;
  /** The content id of the recipe. */
  contentId: string;
  contentVersion: string;
}

export interface NothingUpNext {
  cardType: 'EMPTY';
  testID: string;
  /** The filters for the recipes that the card leads to. */
  recipeFilters: readonly FilterParam[];
}

export type UpNextCardProps = UpNextMeal | NothingUpNext;
