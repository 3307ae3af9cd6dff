/*
 * Holds the default texts of the shopping list and hands them to a localization helper. Components
 * get their words through `getString`, by key, and the type of the keys is derived from that
 * function, so the texts are the one place where a key is added or taken away.
 */
import { createLocalizationHelper, type StringKeyOf } from '#ui/strings';

/**
 * Words in braces are placeholders for the caller's values: with the item "Milk", `{item} added`
 * is meant to read "Milk added", so a placeholder's name has to stay the same as the one that
 * callers pass. Some texts occur under two keys, such as "Delete all" for the button and for its
 * confirmation, so that one can change without the other.
 */
const defaultStrings = {
  grocery_list_title: 'Shopping list',
  grocery_list_add_item_cta: 'Add item',
  grocery_list_add_modal_title: 'Add an item',
  grocery_list_add_modal_submit: 'Add',
  grocery_list_edit_modal_title: 'Change item',
  grocery_list_edit_modal_submit: 'Save',
  grocery_list_item_name_accessibility_label: 'Item',
  grocery_list_item_edit_accessibility_hint: 'Double-tap to change the item',
  grocery_list_delete_item: 'Delete',
  shopping_list_checkmark_button_accessibility_hint_checked:
    'Double-tap to put it back on the list',
  shopping_list_checkmark_button_accessibility_hint_unchecked: 'Double-tap if you have it',

  shopping_list_empty_view_title: 'Your list is empty',
  shopping_list_empty_view_message: 'Add what you need, or find a recipe and add its ingredients.',
  browse_recipes: 'Browse recipes',
  grocery_list_load_failed_title: "Your list couldn't be loaded",
  grocery_list_no_default_title: 'There is no shopping list yet',
  grocery_list_no_default_text: 'Create one with Sayra, and it will show here.',

  // A change that the service refused. The first ones say it to the person who waits.
  grocery_list_added: '{item} added',
  grocery_list_add_failed: "The item couldn't be added. Please try again.",
  grocery_list_edit_failed: "The item couldn't be changed. Please try again.",
  grocery_list_delete_failed: "The item couldn't be deleted. Please try again.",
  grocery_list_delete_all_failed: 'Not every item could be deleted. Please try again.',
  grocery_list_later_change_refused: 'A change to "{item}" was refused, so it is as it was before.',

  share_grocery_list_ingress_button_subtitle: 'Share',
  share_grocery_list_list_title: 'Shopping list',
  delete_grocery_list_ingress_button_subtitle: 'Delete all',
  delete_grocery_list_confirmation_title: 'Delete the whole list?',
  delete_grocery_list_confirmation_text: 'This deletes all items, also those you have ticked.',
  delete_grocery_list_confirmation_confirm: 'Delete all',
  delete_grocery_list_confirmation_cancel: 'Keep the list',

  sayra_list_sync_message: 'This is the shopping list that you share with Sayra.',
  sayra_list_privacy_message: 'How your data is used',
  privacy_faq_title: 'Privacy',
} as const;

const shoppingListLocalization = createLocalizationHelper({ default: defaultStrings });

/**
 * Lets other code take a key as a prop or an argument and have a misspelt one refused when it is
 * compiled.
 */
export type ShoppingListStringKey = StringKeyOf<typeof shoppingListLocalization.getString>;

/**
 * Taken off the helper, so callers use it as a plain function, without the object before it.
 */
export const { getString } = shoppingListLocalization;
