import type { DateTime } from 'luxon';
import { useCallback, useState } from 'react';

import { useVisibilityState } from '#nutrition/parts';
import { AddToMealPlanModal, showAddToMealPlanToast } from '#nutrition/planning';
import type { ContentCardData } from '#programs/base';

/** Lets a press on a recipe add it to the menu, on pages that plan a day. */
export function useRecipePlanner(pageId: string, preselectedDate: DateTime | undefined) {
  const { isVisible, show, hide } = useVisibilityState(false);
  const [recipe, setRecipe] = useState<ContentCardData>();

  const planRecipe = useCallback(
    (card: ContentCardData) => {
      setRecipe(card);
      show();
    },
    [show],
  );

  function confirm(contentId: string) {
    hide();
    showAddToMealPlanToast(contentId);
  }

  return {
    /** Without a day this is undefined, and the card opens its recipe. */
    planRecipe: preselectedDate && planRecipe,
    planner: recipe && (
      <AddToMealPlanModal
        {...{ isVisible, pageId, preselectedDate }}
        isRecipeDetailLinkVisible
        consumable={{
          id: recipe.contentId,
          revisionId: recipe.revisionId,
          type: 'RECIPE',
          displayName: recipe.title,
        }}
        onClose={hide}
        onAddComplete={() => confirm(recipe.contentId)}
      />
    ),
  };
}
