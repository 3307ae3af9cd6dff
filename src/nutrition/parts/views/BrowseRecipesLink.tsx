import { navigate } from '#core/navigation';
import type { FilterParam } from '#programs/base';
import { RivuzeLinkButton } from '#ui/second-generation';

export const BROWSE_RECIPES_BUTTON_TEST_ID = 'browse-recipes-button';

interface BrowseRecipesLinkProps {
  name: string;
  logAnalytics: () => void;
  /** What the recipes must match. */
  filterParams?: readonly FilterParam[];
}

/** Leads to the list of recipes. */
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
    />
  );
}
