/*
 * Defines the analytics events of the meal planner and of actions on planned meals. Events with
 * fixed content are constants, which are built once when the module loads and shared by their
 * users, so they mustn't be changed for a single log. Events about a particular meal come from
 * functions, which put the recipe, the meal type and the day into the attributes.
 */
import { getString } from '#nutrition/strings';
import type { AnalyticsEvent } from '#platform/analytics';

import type { MealType } from '../vocabulary';
import { createImpressionEvent, createTapEvent } from './standardizedEvents';

/**
 * The default page of this file's events. The video's close button and the events for deleting and
 * undoing name other pages or take them as an argument.
 */
const pageId = 'MealPlannerPage';

/**
 * Impressions are told apart by `objectId`, whereas presses have an `eventId`.
 */
export const mealPlannerViewPageImpressionEvent = createImpressionEvent({
  pageId,
  objectId: 'meal_planner_page_viewed',
  objectName: 'Meal planner',
  objectType: 'PAGE',
});

/**
 * The menu was seen. This event has the figures `mealPlannerLength` and `adheredComponentsLength`.
 */
export const mealPlannerMenuAndAdherenceLengthImpressionEvent = createImpressionEvent({
  pageId,
  objectId: 'meal_planner_menu_and_adherence_length',
  objectName: 'Menu',
  objectType: 'PAGE',
});

/**
 * Shares its page and type with the off-track event below, so only the id and the name tell which
 * guidance was seen.
 */
export const onTrackMetaDataGuidanceImpressionEvent = createImpressionEvent({
  pageId,
  objectId: 'meal_planner_on_track_guidance_viewed',
  objectName: 'On-track guidance',
  objectType: 'TEXT',
});

export const offTrackMetaDataGuidanceImpressionEvent = createImpressionEvent({
  pageId,
  objectId: 'meal_planner_off_track_guidance_viewed',
  objectName: 'Off-track guidance',
  objectType: 'TEXT',
});

export const tipCardImpressionEvent = createImpressionEvent({
  pageId,
  objectId: 'tip_card_viewed',
  objectName: 'Tip card',
  objectType: 'CARD',
});

/**
 * This is about the card's close button, not the card. As no `objectType` is given, it's logged as
 * "BUTTON", while the card's impression has "CARD".
 */
export const TipCardTapEvent = createTapEvent({
  eventId: 'tip_card_close_tap_event',
  pageId,
  objectName: 'Close tip card',
});

/**
 * "CARD" has to be given here, as a press otherwise counts as one on a button. The hero's event
 * further down has the same `objectName`, but another id and slot.
 */
export const mealPlannerUpNextCarouselCardTapEvent = createTapEvent({
  eventId: 'meal_planner_up_next_carousel_card_tap_event',
  pageId,
  objectType: 'CARD',
  objectName: 'Browse recipes',
  slotName: 'up-next',
});

export const mealPlannerEmptyMenuItemLinkTapEvent = createTapEvent({
  eventId: 'meal_planner_empty_menu_item_link_tap_event',
  pageId,
  objectName: 'Plan a meal',
  slotName: 'menu',
});

export const mealPlannerPreferenceEatingStyleContentCarouselSeeMoreTapEvent = createTapEvent({
  eventId: 'meal_planner_eating_style_content_carousel_see_more_tap_event',
  pageId,
  objectName: 'See more',
  slotName: 'eating-style-content-carousel',
});

/**
 * This concerns the whole menu, so there is no single recipe or meal type, and `contentId` and
 * `objectLocation` are logged as "".
 */
export const mealPlannerAddAllToShoppingListTapEvent = createTapEvent({
  eventId: 'meal_planner_add_all_to_shopping_list_tap_event',
  pageId,
  objectName: 'Add all to shopping list',
  slotName: 'menu',
});

/** The toast was pressed which says that all meals are on the shopping list. */
export const groceryListIngressTapEvent = createTapEvent({
  eventId: 'grocery_list_ingress_tap_event',
  pageId,
  objectName: 'View shopping list',
  slotName: 'toast',
});

export const MealPlannerNavBarEditMenuEvent = createTapEvent({
  eventId: 'meal_planner_nav_bar_edit_menu_tap_event',
  pageId,
  objectName: 'Edit menu',
  slotName: 'nav-bar',
});

export const MealPlannerNavBarShoppingListEvent = createTapEvent({
  eventId: 'meal_planner_nav_bar_shopping_list_tap_event',
  pageId,
  objectName: 'Shopping list',
  slotName: 'nav-bar',
});

export const mealPlannerFtueHeroBrowseRecipesTapEvent = createTapEvent({
  eventId: 'meal_planner_ftue_hero_browse_recipes_tap_event',
  pageId,
  objectName: 'Browse recipes',
  slotName: 'ftue-hero',
});

export const mealPlannerFtueVideoCloseButtonTapEvent = createTapEvent({
  eventId: 'meal_planner_ftue_video_close_button_tap_event',
  pageId: 'FtueVideoLauncherPage',
  objectName: 'Close',
});

/**
 * All parts may be missing, so a meal can be logged even if it has no recipe, type or day. What is
 * missing becomes "".
 */
interface PlannedMeal {
  consumable?: { id?: string };
  mealType?: MealType;
  canonicalDate?: string;
}

/**
 * The label is looked up with each call, not when the module loads. For a lunch with the recipe
 * "soup" on 2026-12-31, `contentId` is "soup", `objectLocation` is "LUNCH" and `slotName` is
 * "2026-12-31", so the slot holds a day here and not a section.
 */
export const getMealPlannerAddToShoppingListTapEvent = (meal: PlannedMeal): AnalyticsEvent =>
  createTapEvent({
    eventId: 'meal_planner_add_to_shopping_list_tap_event',
    pageId,
    objectName: getString('meal_planner_add_to_shopping_list'),
    contentId: meal.consumable?.id,
    objectLocation: meal.mealType,
    slotName: meal.canonicalDate,
  });

/** Creates events about a planned meal on any page. The day is an ISO date. */
const createMealEvent =
  (eventId: string, objectName: string) =>
  (contentId: string, mealType: string, isoDate: string, page: string): AnalyticsEvent =>
    createTapEvent({
      eventId,
      pageId: page,
      objectName,
      contentId,
      objectLocation: mealType,
      slotName: isoDate,
    });

/**
 * This is a function that still needs the recipe's id, the meal type, the day and the page. All
 * four are strings, so the compiler won't notice if two of them are swapped.
 */
export const getDeleteMealFromMealPlanEvent = createMealEvent(
  'delete_meal_from_meal_plan_tap_event',
  'Delete',
);

/**
 * Takes the same arguments as the deletion, so both events can describe the same meal.
 */
export const getUndoDeleteMealFromMealPlanEvent = createMealEvent(
  'undo_delete_meal_from_meal_plan_tap_event',
  'Undo',
);
