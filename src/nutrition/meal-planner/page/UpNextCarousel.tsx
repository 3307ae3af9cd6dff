import type { AdherenceMetadata, MealComponentAttributes } from '#nutrition/client';

export type UpNextCardProps =
  | { cardType: 'EMPTY'; testID: string }
  | (MealComponentAttributes & {
      cardType: 'MEAL';
      testID: string;
      cardImageUrl: string;
      adherenceMetadata?: AdherenceMetadata;
      title: string;
      subtitle: string;
      /** The provider's. */
      iconImageUrl: string;
      contentId: string;
      contentVersion: string;
    });

interface UpNextCarouselProps {
  carouselCardProps: readonly UpNextCardProps[];
  testID: string;
}

/** Not built yet: the meals that come next. */
export function UpNextCarousel(_props: UpNextCarouselProps) {
  return null;
}
