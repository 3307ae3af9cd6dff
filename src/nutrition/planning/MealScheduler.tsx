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
  /** The recipe to plan: with its content id. */
  consumable: MealPlanConsumable;
  /** Of the page that shows it: its events carry it. */
  pageId: string;
  /** One that is over, or comes after the next week, means today. */
  preselectedDate?: DateTime;
  /** Offers the way to the recipe's page. */
  isRecipeDetailLinkVisible?: boolean;
  /** Says "reschedule" in place of "add". */
  isRescheduling?: boolean;
  /** Answer by hiding it. */
  onClose: () => void;
  /** All chosen meals are planned. Answer by hiding it, and say so. */
  onAddComplete: () => void;
}

interface PlanningState {
  isPlanning: boolean;
  onPlanning: (isPlanning: boolean) => void;
}

const FAILURE_TOAST = 'add-to-meal-plan-failed';

/** What it says is no longer true once the person tries again. */
function withdrawFailure() {
  if (toastApi.get().toast[0]?.toastID === FAILURE_TOAST) toastApi.pop();
}

/** Chooses a day and its meals, and plans them. */
export function MealScheduler(props: MealSchedulerProps & PlanningState) {
  const { consumable, pageId, isRecipeDetailLinkVisible = false, isPlanning, onPlanning } = props;
  const today = useMidnightRolloverLocalDateRefresh();
  const [chosenDay, setChosenDay] = useState(props.preselectedDate);
  const [mealTypes, setMealTypes] = useState<readonly MealType[]>([]);
  const day = toPlannableDay(chosenDay, today);
  // Two presses may come before the button is drawn as busy.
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
