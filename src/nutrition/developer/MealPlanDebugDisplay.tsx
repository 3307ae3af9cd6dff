import { Pressable, StyleSheet, View } from 'react-native';

import { type MealComponentView, mealPlannerClient } from '#nutrition/client';
import { IconDeleteBrand650 } from '#nutrition/pictures';
import { RivuzeShadow } from '#ui/layout';
import { RivuzeText } from '#ui/text';
import { cornerRadius, disabledOpacity, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { tellFailure } from '../meal-planner/menu/tellFailure';

interface MealPlanDebugDisplayProps {
  mealComponentViews?: readonly MealComponentView[];
  /** Called when the service has deleted a meal. */
  onDeleted: () => void;
}

/** Lists planned meals by their names, with a button that deletes each. */
export function MealPlanDebugDisplay(props: MealPlanDebugDisplayProps) {
  const { mealComponentViews = [], onDeleted } = props;

  async function deleteMeal(mealComponentId: string) {
    if (!mealComponentId) return;
    await mealPlannerClient.deleteConsumableFromPlan(mealComponentId);
    onDeleted();
  }

  return mealComponentViews.map(({ mealComponentId, consumable }, index) => {
    const name = consumable?.displayName ?? '';
    return (
      <RivuzeShadow key={mealComponentId || index} shadowStyle="shadow200">
        <View style={styles.card}>
          <RivuzeText numberOfLines={2} style={styles.name}>
            {name}
          </RivuzeText>
          <Pressable
            role="button"
            aria-label={`Delete ${name}`}
            hitSlop={rivuzeSpacing.base}
            onPress={() =>
              void tellFailure(deleteMeal(mealComponentId), 'meal_planner_delete_failed')
            }
            style={({ pressed }) => pressed && styles.pressed}
          >
            <IconDeleteBrand650 />
          </Pressable>
        </View>
      </RivuzeShadow>
    );
  });
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    height: 60,
    paddingHorizontal: rivuzeSpacing.base,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  name: { flex: 1 },
  pressed: { opacity: disabledOpacity },
});
