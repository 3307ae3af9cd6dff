import type { DateTime } from 'luxon';
import { useRef, useState } from 'react';

import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { navigate } from '#core/navigation';
import { logNutritionAnalyticsEvent, type MealType } from '#nutrition/base';
import type { MealPlanConsumable } from '#nutrition/client';
import {
  getNutritionAddToMealPlanAddTapEvent,
  getNutritionAddToMealPlanDetailsTapEvent,
} from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import { toastApi } from '#ui/toasts';

import { AddToMealPlanButtons } from './AddToMealPlanButtons';
import { toPlannableDay } from './day/plannableDays';
import { WeekCalendar } from './day/WeekCalendar';
import { MealTypeButtonsSection } from './meals/MealTypeButtonsSection';
import { planMeals } from './planMeals';

export interface MealSchedulerProps {
  /** The recipe to plan. It needs its content id. */
  consumable: MealPlanConsumable;
  /** The id of the page that shows the sheet, for its events. */
  pageId: string;
  /** The day to begin with. One that can't be planned means today. */
  preselectedDate?: DateTime;
  /** Whether to show a link to the recipe's page. */
  isRecipeDetailLinkVisible?: boolean;
  /** Whether the button says "reschedule" instead of "add". */
  isRescheduling?: boolean;
  /** Closes the sheet. Answer by hiding it. */
  onClose: () => void;
  /** Called when all chosen meals are planned. Answer by hiding the sheet and showing a toast. */
  onAddComplete: () => void;
}

interface PlanningState {
  isPlanning: boolean;
  onPlanning: (isPlanning: boolean) => void;
}

const FAILURE_TOAST = 'add-to-meal-plan-failed';

/** Removes the error message, which is outdated when the person tries again. */
function withdrawFailure() {
  if (toastApi.get().toast[0]?.toastID === FAILURE_TOAST) toastApi.pop();
}

/** Plans a recipe: the person chooses a day and its meals. */
export function MealScheduler(props: MealSchedulerProps & PlanningState) {
  const { consumable, pageId, isRecipeDetailLinkVisible = false, isPlanning, onPlanning } = props;
  const today = useMidnightRolloverLocalDateRefresh();
  const [chosenDay, setChosenDay] = useState(props.preselectedDate);
  const [mealTypes, setMealTypes] = useState<readonly MealType[]>([]);
  const day = toPlannableDay(chosenDay, today);
  // This catches a second press before the button is drawn as busy.
  const isUnderWay = useRef(false);

  const toggle = (mealType: MealType) =>
    setMealTypes((chosen) =>
      chosen.includes(mealType) ? chosen.filter((one) => one !== mealType) : [...chosen, mealType],
    );

  async function plan() {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    withdrawFailure();
    logNutritionAnalyticsEvent(getNutritionAddToMealPlanAddTapEvent(pageId));
    onPlanning(true);
    const failure = await planMeals({ consumable, day, mealTypes, pageId });
    isUnderWay.current = false;
    onPlanning(false);
    if (!failure) return props.onAddComplete();

    setMealTypes(failure.missing);
    toastApi.showToast({
      toastType: 'error',
      toastCategory: 'nutrition',
      toastID: FAILURE_TOAST,
      text: failure.message,
      error: failure.error,
    });
  }

  function showRecipe(contentId: string) {
    logNutritionAnalyticsEvent(getNutritionAddToMealPlanDetailsTapEvent(pageId, contentId));
    props.onClose();
    navigate('MyLabsRecipeDetailPage', { contentId, contentVersion: consumable.revisionId });
  }

  return (
    <>
      <WeekCalendar today={today} selectedDay={day} onSelect={setChosenDay} />
      <MealTypeButtonsSection selectedMealTypes={mealTypes} onSelect={toggle} />
      <AddToMealPlanButtons
        recipeDetailLinkIsVisible={isRecipeDetailLinkVisible}
        buttonText={getString(
          props.isRescheduling
            ? 'add_to_meal_plan_reschedule_button'
            : 'add_to_meal_plan_confirmation_button',
        )}
        disabled={mealTypes.length === 0}
        isLoading={isPlanning}
        addToMealPlan={() => void plan()}
        showRecipeDetails={() => consumable.id && showRecipe(consumable.id)}
      />
    </>
  );
}
