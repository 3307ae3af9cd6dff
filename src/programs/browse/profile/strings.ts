import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    page_title: 'Your programs',
    in_progress: 'In progress',
    withdrawn: 'No longer offered',
    goal_reached: 'Goal reached',
    other_results: 'More results',
  },
});
