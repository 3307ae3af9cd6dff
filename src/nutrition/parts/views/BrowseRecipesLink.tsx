import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { navigate } from '#core/navigation';
import type { FilterParam } from '#programs/base';
import { RivuzeLinkButton } from '#ui/second-generation';

import { addSessionTokenFilterParam } from '../recipeFilters';

export const BROWSE_RECIPES_BUTTON_TEST_ID = 'browse-recipes-button';

interface BrowseRecipesLinkProps {
  name: string;
  logAnalytics: () => void;
  /** What the recipes must match. */
  filterParams?: readonly FilterParam[];
  /** Leads to the search through all programs and recipes, not to the list of recipes. */
  shouldGoToDiscover?: boolean;
  /** The caret behind the text. */
  showIcon?: boolean;
  backgroundStyle?: StyleProp<ViewStyle>;
  textStyleOverride?: StyleProp<TextStyle>;
}

export function BrowseRecipesLink({
  name,
  logAnalytics,
  filterParams = [],
  shouldGoToDiscover = false,
  showIcon = true,
  backgroundStyle,
  textStyleOverride,
}: BrowseRecipesLinkProps) {
  function browse() {
    logAnalytics();
    if (shouldGoToDiscover) {
      navigate('MyLabsBrowsePageWrapper', {
        recipeFilters: addSessionTokenFilterParam(filterParams),
      });
    } else {
      navigate('NutritionRecipesBrowsePage', { preferenceFilters: filterParams });
    }
  }

  return (
    <RivuzeLinkButton
      text={name}
      onPress={browse}
      caretRight={showIcon}
      accessibilityRole="link"
      testID={BROWSE_RECIPES_BUTTON_TEST_ID}
      containerStyle={backgroundStyle}
      textStyle={textStyleOverride}
    />
  );
}
