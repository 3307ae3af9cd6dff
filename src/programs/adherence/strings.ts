import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    answer_on_page: 'Tap to answer.',
    answer_offline: "You can answer once you're online.",
    reminder_toggle: 'Remind me every day',
    reminder_time: 'Time of the reminder',
  },
});
