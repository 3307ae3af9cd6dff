import { Pressable, StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import {
  logNutritionAnalyticsEvent,
  logNutritionStandardizedEvent,
  mealPlannerUpNextCarouselCardTapEvent,
} from '#nutrition/base';
import {
  getCarouselCardTextContainerHeight,
  getCarouselCardWidth,
  getImageHeightFromWidth,
} from '#nutrition/parts';
import { IconArrowRightBrand600, NutritionMenuEmpty168 } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import { RivuzeShadow } from '#ui/layout';
import { RivuzeText } from '#ui/text';
import { disabledOpacity, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/** It opens the list of recipes, and filters nothing. */
const NO_FILTER = { type: '', value: '' };

function browseRecipes() {
  logNutritionAnalyticsEvent('meal_planner_up_next_carousel_card_clicked');
  logNutritionStandardizedEvent(mealPlannerUpNextCarouselCardTapEvent);
  navigate('MyLabsBrowsePageWrapper', { recipeFilters: [NO_FILTER] });
}

/** There's nothing more to eat today. It's as large as a meal's card. */
export function EmptyStateCarouselCard({ testID }: { testID: string }) {
  const width = getCarouselCardWidth();
  const height = getImageHeightFromWidth(width) + getCarouselCardTextContainerHeight();

  return (
    <View style={styles.place}>
      <RivuzeShadow shadowStyle="shadow200" borderRadius={rivuzeSpacing.tiny}>
        <View testID={testID} style={[styles.card, { width, height }]}>
          <NutritionMenuEmpty168 width={PICTURE_WIDTH} style={styles.picture} />
          <RivuzeText style={styles.subtitle}>
            {getString('meal_planner_empty_card_subtitle')}
          </RivuzeText>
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
      </RivuzeShadow>
    </View>
  );
}

/** It leaves room for the texts on the smallest phone. */
const PICTURE_WIDTH = 168;

const styles = StyleSheet.create({
  place: { marginBottom: rivuzeSpacing.small },
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: rivuzeSpacing.tiny,
    backgroundColor: rivuzeColorsV2.core000,
  },
  picture: { marginHorizontal: rivuzeSpacing.medium, marginBottom: rivuzeSpacing.medium },
  subtitle: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, textAlign: 'center' },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.tiny,
    marginTop: rivuzeSpacing.base,
  },
  pressed: { opacity: disabledOpacity },
  linkText: { ...rivuzeFontsV2.linkSmall, color: rivuzeColorsV2.brand600 },
});
