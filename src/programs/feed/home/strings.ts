import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    results_header: 'Programs',
    results_title: 'Your results are here',
    results_message: '“{program}” has ended. See how it went.',
    results_footer: 'See your results',
    recipes_headline: 'Recipes for each meal of the day',
    bookmarks_headline: 'What you like, kept in one place',
  },
});
