import type { AdherenceMetadata, MealComponentAttributes } from '#nutrition/client';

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

export type UpNextCardProps = UpNextMeal | { cardType: 'EMPTY'; testID: string };
