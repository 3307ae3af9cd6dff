import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import type { MealCardData } from '#nutrition/client';
import { getString } from '#nutrition/strings';
import type { ContentCardData } from '#programs/base';
import { CustomCarousel } from '#programs/cards';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

/** The text that the presentation service may write for a missing one. */
const NO_TEXT = 'null';

function toCarouselCard(card: MealCardData): ContentCardData {
  const { totalTime = '', eatingStyle = '', dietaryConsiderations = '' } = card.nutritionMetadata;
  const minutes = Number.parseInt(totalTime, 10);
  return {
    contentId: card.contentId,
    revisionId: card.contentVersion,
    contentType: 'RECIPE',
    domainId: 'NUTRITION',
    title: card.displayName,
    // The set removes a repeat, because some restrictions are eating styles, too.
    subTitle: [...new Set([eatingStyle, dietaryConsiderations])].filter(
      (text) => text && text !== NO_TEXT,
    ),
    imageSrc: card.imageUrl || undefined,
    imageFooter: card.providerName,
    duration: Number.isNaN(minutes)
      ? undefined
      : { value: minutes, unit: 'minutes', description: '' },
  };
}

/** Creates the cards. A recipe that is recommended for several meals has only one. */
function fromWidgetDataToCustomCarouselData(mealCards: readonly MealCardData[]) {
  const cards = mealCards.map(toCarouselCard);
  return [...new Map(cards.map((card) => [card.contentId, card])).values()];
}

interface RecommendedRecipesCarouselProps {
  title: string;
  mealCards: readonly MealCardData[];
  carouselCardOnPressAdditionalAction?: ComponentProps<
    typeof CustomCarousel
  >['carouselCardOnPressAdditionalAction'];
}

/** Recipes that the presentation service has chosen for the person. */
export const RecommendedRecipesCarousel = ({
  title,
  mealCards,
  carouselCardOnPressAdditionalAction,
}: RecommendedRecipesCarouselProps) => (
  <CustomCarousel
    title={title}
    titleTextStyleOverride={styles.title}
    subtitle={getString('recommended_recipes_carousel_subtitle')}
    embeddedPageName=""
    cardsData={fromWidgetDataToCustomCarouselData(mealCards)}
    carouselCardOnPressAdditionalAction={carouselCardOnPressAdditionalAction}
  />
);

const styles = StyleSheet.create({
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brand700 },
});
