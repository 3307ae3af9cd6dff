import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import { logNutritionAnalyticsEvent } from '#nutrition/base';
import {
  getAddToMealPlanModalImpressionEvent,
  getNutritionAddToMealPlanCloseTapEvent,
} from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { MealScheduler, type MealSchedulerProps } from './MealScheduler';

interface AddToMealPlanModalProps extends MealSchedulerProps {
  isVisible: boolean;
}

/** The sheet that adds a recipe to the menu of this week or the next, for any of a day's meals. */
export function AddToMealPlanModal({ isVisible, ...props }: AddToMealPlanModalProps) {
  const { consumable, pageId, isRescheduling, onClose } = props;
  const [isPlanning, setIsPlanning] = useState(false);
  const title = getString(
    isRescheduling ? 'add_to_meal_plan_reschedule_title' : 'add_to_meal_plan_modal_title',
  );

  const logImpression = useEffectEvent(() =>
    logNutritionAnalyticsEvent(getAddToMealPlanModalImpressionEvent(pageId)),
  );
  useEffect(() => {
    if (isVisible) logImpression();
  }, [isVisible]);

  function close() {
    logNutritionAnalyticsEvent(getNutritionAddToMealPlanCloseTapEvent(pageId, consumable.id ?? ''));
    onClose();
  }

  return (
    <RivuzeBottomSheet
      visible={isVisible}
      // The sheet stays until the answer is there. Meals that couldn't be planned are still
      // selected then.
      dismissible={!isPlanning}
      onCloseTouch={close}
      accessibilityLabel={title}
      title={
        <RivuzeText role="heading" style={styles.title}>
          {title}
        </RivuzeText>
      }
      contentContainerStyleOverride={styles.content}
    >
      {/*
       * The key restarts the form, because the sheet may still be closing when it's opened for the
       * next recipe.
       */}
      <MealScheduler
        key={consumable.id}
        {...props}
        isPlanning={isPlanning}
        onPlanning={setIsPlanning}
      />
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({
  title: {
    ...rivuzeFontsV2.h3,
    marginHorizontal: minTouchSize,
    color: rivuzeColorsV2.brandText,
    textAlign: 'center',
  },
  content: { paddingHorizontal: rivuzeSpacing.medium, paddingVertical: 0 },
});
