import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    reminder_toggle: 'Remind me every day',
    reminder_time: 'Time of the reminder',
  },
});
