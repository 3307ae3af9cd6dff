import { createLocalizationHelper } from '#ui/strings';

export const { getString: getRecipeString } = createLocalizationHelper({
  default: {
    page_title: 'Recipe',
    mark_as_done_button: 'Mark as done',
    add_to_grocery_list_failed: "The ingredients couldn't be added. Please try again.",
    servings: { one: 'For {count} person', other: 'For {count} people' },
    /** The share of what people need in a day. */
    daily_value: '{percent}% of a day',
  },
});
