import { StyleSheet, View } from 'react-native';

import {
  logNutritionStandardizedEvent,
  mealPlannerPreferenceEatingStyleContentCarouselSeeMoreTapEvent,
} from '#nutrition/base';
import { BrowseRecipesLink } from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import type { FilterParam } from '#programs/base';
import { RivuzeSectionHeaderCarousel } from '#ui/headers';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { RecipeCarousel, type RecipeCarouselProps } from './RecipeCarousel';

interface PreferredEatingStyleContentCarouselProps extends RecipeCarouselProps {
  title: string;
  /** How the person eats, and what they can't eat. */
  filterParams: readonly FilterParam[];
  /** Leads to all recipes that match. */
  showBrowseRecipesLink?: boolean;
  noBottomMargin?: boolean;
}

/** The catalog's recipes that suit the person. */
export const PreferredEatingStyleContentCarousel = ({
  showBrowseRecipesLink = false,
  ...props
}: PreferredEatingStyleContentCarouselProps) => (
  <RecipeCarousel
    {...props}
    carouselName="nutrition-eating-style-carousel"
    header={<RivuzeSectionHeaderCarousel title={props.title} />}
  >
    {showBrowseRecipesLink && (
      <View style={styles.link}>
        <BrowseRecipesLink
          name={getString('see_more')}
          filterParams={props.filterParams}
          logAnalytics={() =>
            logNutritionStandardizedEvent(
              mealPlannerPreferenceEatingStyleContentCarouselSeeMoreTapEvent,
            )
          }
        />
      </View>
    )}
  </RecipeCarousel>
);

const styles = StyleSheet.create({
  // On the same ground as the cards.
  link: {
    paddingTop: rivuzeSpacing.small,
    paddingBottom: rivuzeSpacing.medium,
    backgroundColor: rivuzeColorsV2.secondaryBackground,
  },
});
