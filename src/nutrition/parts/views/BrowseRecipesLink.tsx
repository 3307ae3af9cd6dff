import { StyleSheet } from 'react-native';

import { navigate } from '#core/navigation';
import type { FilterParam } from '#programs/base';
import { RivuzeLinkButton } from '#ui/second-generation';
import { selectV2ColorFromKeyForMireoLite } from '#ui/tokens';

export const BROWSE_RECIPES_BUTTON_TEST_ID = 'browse-recipes-button';

interface BrowseRecipesLinkProps {
  name: string;
  logAnalytics: () => void;
  /** The filters that the recipes must match. */
  filterParams?: readonly FilterParam[];
}

/** A link to the list of recipes. */
export function BrowseRecipesLink({
  name,
  logAnalytics,
  filterParams = [],
}: BrowseRecipesLinkProps) {
  function browse() {
    logAnalytics();
    navigate('NutritionRecipesBrowsePage', { preferenceFilters: filterParams });
  }

  return (
    <RivuzeLinkButton
      text={name}
      onPress={browse}
      caretRight
      accessibilityRole="link"
      testID={BROWSE_RECIPES_BUTTON_TEST_ID}
      textStyle={styles.onTint}
    />
  );
}

const styles = StyleSheet.create({
  onTint: { color: selectV2ColorFromKeyForMireoLite('lightBaseLink', 'brand650') },
});
