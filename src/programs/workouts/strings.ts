import { createLocalizationHelper } from '#ui/strings';

export const { getString: getWorkoutString } = createLocalizationHelper({
  default: {
    page_title: 'Workout',
    start_button: 'Get started',
    this_week: 'This week',
    not_recorded_toast: "Your workout couldn't be marked as done.",
    about_correctives_button: 'About warm up and cool down',
  },
});
