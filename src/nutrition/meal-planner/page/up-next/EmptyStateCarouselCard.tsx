import { Pressable, StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import {
  logNutritionAnalyticsEvent,
  logNutritionStandardizedEvent,
  mealPlannerUpNextCarouselCardTapEvent,
} from '#nutrition/base';
import { EmptyCarouselCardSubtitle } from '#nutrition/eating-styles';
import {
  getCarouselCardTextContainerHeight,
  getCarouselCardWidth,
  getImageHeightFromWidth,
} from '#nutrition/parts';
import { IconArrowRightBrand600, NutritionMenuEmpty168 } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import { ContentCardWrapper } from '#programs/cards';
import { RivuzeText } from '#ui/text';
import { disabledOpacity, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { NothingUpNext } from './UpNextCardProps';

/** The card for a day with nothing more to eat. It's as large as a meal's card. */
export function EmptyStateCarouselCard({ testID, recipeFilters }: Omit<NothingUpNext, 'cardType'>) {
  const width = getCarouselCardWidth();
  const height = getImageHeightFromWidth(width) + getCarouselCardTextContainerHeight();

  function browseRecipes() {
    logNutritionAnalyticsEvent('meal_planner_up_next_carousel_card_clicked');
    logNutritionStandardizedEvent(mealPlannerUpNextCarouselCardTapEvent);
    navigate('MyLabsBrowsePageWrapper', { recipeFilters });
  }

  return (
    <View style={styles.place}>
      <ContentCardWrapper isCarousel>
        <View testID={testID} style={[styles.card, { width, height }]}>
          <NutritionMenuEmpty168 width={PICTURE_WIDTH} style={styles.picture} />
          <EmptyCarouselCardSubtitle subtitle={getString('meal_planner_empty_card_subtitle')} />
          <Pressable
            role="link"
            onPress={browseRecipes}
            hitSlop={rivuzeSpacing.base}
            style={({ pressed }) => [styles.link, pressed && styles.pressed]}
          >
            <RivuzeText style={styles.linkText}>{getString('browse_recipes')}</RivuzeText>
            <IconArrowRightBrand600 width={rivuzeSpacing.base} height={rivuzeSpacing.base} />
          </Pressable>
        </View>
      </ContentCardWrapper>
    </View>
  );
}

/** The picture's width, which leaves room for the texts on the smallest phone. */
const PICTURE_WIDTH = 168;

const styles = StyleSheet.create({
  place: { marginBottom: rivuzeSpacing.small },
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: rivuzeColorsV2.core000,
  },
  picture: { marginHorizontal: rivuzeSpacing.medium, marginBottom: rivuzeSpacing.medium },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.tiny,
    marginTop: rivuzeSpacing.base,
  },
  pressed: { opacity: disabledOpacity },
  linkText: { ...rivuzeFontsV2.linkSmall, color: rivuzeColorsV2.brand600 },
});
