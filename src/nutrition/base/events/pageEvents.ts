/*
 * Holds the fixed analytics events of the quick-add page and the shopping list. They are constants
 * that know nothing of a particular recipe or meal, so the presses among them have an empty
 * `contentId` and `objectLocation`.
 */
import { createImpressionEvent, createTapEvent } from './standardizedEvents';

export const quickAddPageImpressionEvent = createImpressionEvent({
  pageId: 'QuickAddPage',
  objectId: 'quick_add_page_viewed',
  objectName: 'Quick add',
  objectType: 'PAGE',
});

/** The toast was pressed which says that a recipe is on the menu. */
export const quickAddSuccessToastTapEvent = createTapEvent({
  eventId: 'quick_add_success_toast_tap_event',
  pageId: 'QuickAddPage',
  objectName: 'View menu',
  slotName: 'toast',
});

/**
 * The events above name their page themselves. Those that use this constant have to stay below it,
 * as reading it earlier would throw when the module loads.
 */
const pageId = 'GroceryListPage';

export const groceryListViewPageImpressionEvent = createImpressionEvent({
  pageId,
  objectId: 'grocery_list_page_viewed',
  objectName: 'Shopping list',
  objectType: 'PAGE',
});

export const groceryListShowAddModalTapEvent = createTapEvent({
  eventId: 'grocery_list_show_add_modal_tap_event',
  pageId,
  objectName: 'Add item',
});

export const groceryListEditItemTapEvent = createTapEvent({
  eventId: 'grocery_list_edit_item_tap_event',
  pageId,
  objectName: 'Change item',
});

export const groceryListPrivacyFaqTapEvent = createTapEvent({
  eventId: 'grocery_list_privacy_faq_tap_event',
  pageId,
  objectName: 'How your data is used',
});

/**
 * The menu's events have the same `objectName`, so the id and the page tell where the button was
 * pressed.
 */
export const groceryListBrowseRecipesTapEvent = createTapEvent({
  eventId: 'grocery_list_browse_recipes_tap_event',
  pageId,
  objectName: 'Browse recipes',
});
