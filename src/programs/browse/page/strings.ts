import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    title: 'Discover',
    your_programs: 'Your programs',
    saved_list: 'Saved list',
    search: 'Search',

    // What a domain has.
    sessions: 'Sessions',
    programs: 'Programs',
    recipes: 'Recipes',
    workouts: 'Workouts',

    nothing_fits_title: 'Nothing fits your filters',
    nothing_fits_message: 'Take one of them off to see more.',
    no_more_for_now: "The rest couldn't be loaded.",
  },
});
