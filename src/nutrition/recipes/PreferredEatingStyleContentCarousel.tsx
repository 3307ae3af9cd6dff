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
  /** Filters for the person's eating style, and for what they can't eat. */
  filterParams: readonly FilterParam[];
  /** Whether to show a link to all matching recipes. */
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
  // The link has the same background as the cards.
  link: {
    paddingTop: rivuzeSpacing.small,
    paddingBottom: rivuzeSpacing.medium,
    backgroundColor: rivuzeColorsV2.secondaryBackground,
  },
});
