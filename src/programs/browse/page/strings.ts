import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    title: 'Programs',
    your_programs: 'Your programs',
    saved_list: 'Saved list',
    search: 'Search',

    // Names for the kinds of content.
    sessions: 'Sessions',
    programs: 'Programs',
    recipes: 'Recipes',
    workouts: 'Workouts',

    nothing_fits_title: 'Nothing fits your filters',
    nothing_fits_message: 'Choose fewer of them, or see all there is.',
    no_more_for_now: "The rest couldn't be loaded.",
  },
});
