/*
 * Opens the dialog for adding a recipe to the meal plan in two variants, one with a link to the
 * recipe and one with a date selected beforehand. Each has its own button and visibility.
 */
import { DateTime } from 'luxon';

import { useVisibilityState } from '#nutrition/parts';
import { AddToMealPlanModal, showAddToMealPlanToast } from '#nutrition/planning';
import { RivuzeDefaultButton } from '#ui/second-generation';

import { Example, Section } from '../parts';

export default function Planning() {
  const { isVisible, show, hide } = useVisibilityState(false);
  const next = useVisibilityState(false);
  // Spread into both dialogs, so they plan the same consumable.
  const props = { consumable: { id: 'recipe' }, pageId: 'Gallery' };

  return (
    <Section title="Add to the menu">
      <Example>
        <RivuzeDefaultButton title="Plan a recipe" onPress={show} />
        <AddToMealPlanModal
          {...props}
          isRecipeDetailLinkVisible
          isVisible={isVisible}
          onClose={hide}
          onAddComplete={() => {
            // Closes the dialog before the toast is asked for. The second dialog merely closes.
            hide();
            showAddToMealPlanToast('gallery');
          }}
        />
      </Example>
      <Example>
        <RivuzeDefaultButton title="Next week" onPress={next.show} />
        <AddToMealPlanModal
          {...props}
          preselectedDate={DateTime.now().plus({ weeks: 1 })}
          isVisible={next.isVisible}
          onClose={next.hide}
          onAddComplete={next.hide}
        />
      </Example>
    </Section>
  );
}
