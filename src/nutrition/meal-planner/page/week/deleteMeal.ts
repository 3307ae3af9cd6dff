import { Subject } from 'rxjs';

import {
  getDeleteMealFromMealPlanEvent,
  getUndoDeleteMealFromMealPlanEvent,
  logNutritionStandardizedEvent,
  nutritionDomainMetricsRecorder as metrics,
} from '#nutrition/base';
import { type MealComponentAttributes, mealPlannerClient } from '#nutrition/client';
import { getMealTypesAsString } from '#nutrition/eating-styles';
import { getDeleteMealFromMealPlanEvent as getDeleteInEditorEvent } from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import { createPersonMemory } from '#platform/authentication';
import { IcoDoneWhite } from '#ui/icons';
import { announce } from '#ui/text';
import { toastApi } from '#ui/toasts';

import { tellFailure } from '../../menu/tellFailure';

/**
 * Emits when a plan has changed. Each page that shows one reloads it, because a toast may outlive
 * its own page.
 */
export const planChanges = new Subject<void>();

const METHODS = {
  MealPlannerPage: 'NutritionMealPlannerDeleteMealComponent',
  EditMenuPage: 'NutritionEditPageDeleteMealComponent',
} as const;

interface Deletion {
  meal: MealComponentAttributes;
  wasEaten: boolean;
  /** The page that shows the meal. */
  pageId: keyof typeof METHODS;
  /** Called when the service has deleted the meal, which then disappears from the page. */
  onDeleted: () => void;
}

/** The ids of deleted meals that can still be put back, once and only by the same person. */
const deletedIds = createPersonMemory(() => new Set<string>());

const describeMeal = ({ meal, pageId }: Deletion) =>
  [meal.consumable.id ?? '', meal.mealType, meal.date.toISODate() ?? '', pageId] as const;

const nameMeal = ({ meal }: Deletion) =>
  meal.consumable.displayName || getMealTypesAsString(meal.mealType);

/** Finds the id of a new meal, which the service may omit from its answer. */
async function findMeal({ date, mealType, consumable }: MealComponentAttributes) {
  const { mealPlanSummaries = [] } = await mealPlannerClient.getMealPlanSummary(date, date);
  const found = mealPlanSummaries
    .flatMap(({ mealComponentViews = [] }) => mealComponentViews)
    .findLast((one) => one.mealType === mealType && one.consumable?.id === consumable.id);
  if (!found) throw new Error("The meal isn't planned.");
  return found.mealComponentId;
}

async function tick(meal: MealComponentAttributes, mealComponentId?: string): Promise<void> {
  await mealPlannerClient.logMealAdherence(mealComponentId ?? (await findMeal(meal)), true);
}

async function putBack(deletion: Deletion): Promise<void> {
  const { date, mealType, servingCount, consumable, chosenBy } = deletion.meal;
  const { mealComponentId } = await mealPlannerClient.addConsumableToPlan(
    date,
    mealType,
    servingCount || 1,
    consumable,
    chosenBy,
  );
  logNutritionStandardizedEvent(getUndoDeleteMealFromMealPlanEvent(...describeMeal(deletion)));
  if (deletion.wasEaten) {
    await tellFailure(tick(deletion.meal, mealComponentId), 'meal_planner_adherence_failed');
  }
  planChanges.next();
}

async function undo(deletion: Deletion): Promise<void> {
  const ownIds = deletedIds.get();
  if (!ownIds.delete(deletion.meal.mealComponentId)) return;

  const isBack = await tellFailure(putBack(deletion), 'meal_planner_undo_failed');
  if (isBack) {
    // The press has closed the toast, and with it the place of the screen reader's focus.
    announce({ text: getString('meal_planner_put_back', { meal: nameMeal(deletion) }) });
  } else if (deletedIds.get() === ownIds) {
    // For the same reason, the undo is offered again.
    offerUndo(deletion);
  }
}

function offerUndo(deletion: Deletion): void {
  const { mealComponentId } = deletion.meal;
  deletedIds.get().add(mealComponentId);
  toastApi.showToast({
    toastID: `delete-meal-component-${mealComponentId}`,
    toastType: 'success',
    toastCategory: 'nutrition',
    icon: IcoDoneWhite,
    text: getString('meal_planner_toast_title_deleted', { meal: nameMeal(deletion) }),
    touchableConfiguration: {
      touchableText: getString('meal_planner_toast_touchable_deleted'),
      onPress: () => void undo(deletion),
      isUndo: true,
    },
  });
}

function logDeletion(deletion: Deletion): void {
  const [contentId, mealType, day, pageId] = describeMeal(deletion);
  logNutritionStandardizedEvent(
    pageId === 'EditMenuPage'
      ? getDeleteInEditorEvent(pageId, contentId, mealType, day)
      : getDeleteMealFromMealPlanEvent(contentId, mealType, day, pageId),
  );
}

/** Deletes a meal, and offers to put it back. Rejects when it's still planned. */
export async function deleteMeal(deletion: Deletion): Promise<void> {
  const { mealComponentId } = deletion.meal;
  const method = METHODS[deletion.pageId];
  metrics.startLatencyTimer(method, mealComponentId);
  try {
    await mealPlannerClient.deleteConsumableFromPlan(mealComponentId);
    deletion.onDeleted();
    logDeletion(deletion);
    offerUndo(deletion);
    planChanges.next();
    metrics.stopTimerAndRecordForegroundOnlyLatency(method, false, mealComponentId);
  } finally {
    metrics.clearLatencyStartEvent(method, mealComponentId);
  }
}
