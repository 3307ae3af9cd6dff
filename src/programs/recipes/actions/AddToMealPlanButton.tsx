import { useState } from 'react';

import { navigate } from '#core/navigation';
import { AddToMealPlanModal } from '#nutrition';
import { PlusSign } from '#nutrition/pictures';
import { getString, type RecipeDetailPage } from '#programs/base';
import { IcoDoneWhite } from '#ui/icons';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { toastApi } from '#ui/toasts';
import { rivuzeSpacing } from '#ui/tokens';

import { logButtonTap, PAGE_ID } from './logButtonTap';

/** Puts the recipe on the menu, for the day and the meals that the person chooses. */
export function AddToMealPlanButton({ content }: { content: RecipeDetailPage }) {
  const { contentId, revisionId } = content.contentIdentifier;
  // The sheet is loaded only when it's needed.
  const [sheet, setSheet] = useState<'none' | 'open' | 'closed'>('none');
  const title = getString('ridez_recipe_detail_page_add_to_meal_plan_button');

  function open() {
    logButtonTap('recipe_detail_page_add_to_meal_plan', title);
    setSheet('open');
  }

  function confirm() {
    setSheet('closed');
    toastApi.showToast({
      toastID: 'add-to-meal-plan-toast',
      toastType: 'success',
      toastCategory: 'nutrition',
      icon: IcoDoneWhite,
      text: getString('ridez_recipe_detail_page_meal_plan_modal_confirm'),
      touchableConfiguration: {
        touchableText: getString('ridez_recipe_detail_page_meal_plan_modal_navigate'),
        onPress: () => navigate('MealPlanPage'),
      },
    });
  }

  return (
    <>
      <RivuzeDefaultButton
        title={title}
        icon={<PlusSign width={rivuzeSpacing.base} height={rivuzeSpacing.base} />}
        onPress={open}
      />
      {sheet !== 'none' && (
        <AddToMealPlanModal
          isVisible={sheet === 'open'}
          pageId={PAGE_ID}
          consumable={{
            id: contentId,
            revisionId,
            type: 'RECIPE',
            displayName: content.contentTitle,
          }}
          onClose={() => setSheet('closed')}
          onAddComplete={confirm}
        />
      )}
    </>
  );
}
