import { createImpressionEvent, createTapEvent } from '#nutrition/base';
import type { AnalyticsEvent } from '#platform/analytics';

/** Creates an event for a press on a button of any page. */
const createButtonEvent =
  (eventId: string, objectName: string) =>
  (pageId: string, contentId = '', objectLocation = '', slotName = ''): AnalyticsEvent =>
    createTapEvent({
      eventId,
      pageId,
      objectName,
      contentId,
      objectLocation,
      slotName,
    });

// Events for adding a recipe to the menu:

export const getAddToMealPlanModalImpressionEvent = (pageId: string): AnalyticsEvent =>
  createImpressionEvent({
    pageId,
    objectId: 'add_to_meal_plan_modal_viewed',
    objectName: 'Schedule a meal',
    objectType: 'MODAL',
  });

/** An event for each added meal, with its type and its day. */
export const getNutritionAddToMealPlanIndividualAddTapEvent = createButtonEvent(
  'nutrition_add_to_meal_plan_individual_add_tap_event',
  'Add To Menu',
);

export const getNutritionAddToMealPlanAddTapEvent = (pageId: string) =>
  createButtonEvent('add_to_meal_plan_modal_add_tap_event', 'Add To Menu')(pageId);

export const getNutritionAddToMealPlanDetailsTapEvent = (pageId: string, contentId: string) =>
  createButtonEvent('add_to_meal_plan_modal_details_tap_event', 'See recipe details')(
    pageId,
    contentId,
  );

export const getNutritionAddToMealPlanCloseTapEvent = (pageId: string, contentId: string) =>
  createButtonEvent('add_to_meal_plan_modal_close_tap_event', 'Close')(pageId, contentId);

/** An event for a deletion in the menu's editor. */
export const getDeleteMealFromMealPlanEvent = createButtonEvent(
  'delete_meal_from_meal_plan',
  'Delete',
);

/** An event for a first menu that begins with an eating style. */
export const getDiscoveryIngressFtueChooseEatingStyleTapEvent = (pageId: string) =>
  createButtonEvent('discovery_ingress_ftue_choose_eating_style_tap_event', 'Add To Menu')(pageId);

// Events for finding a recipe:

/** An event for a category. The slot is its label. */
export const getBrowseNodeTapEvent = (pageId: string, slotName: string) =>
  createButtonEvent('browse_node_tap_event', 'Browse node button')(pageId, '', '', slotName);
