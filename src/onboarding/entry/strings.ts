/*
 * Provides the text for the toast about a set-up that couldn't start.
 */
import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    disconnected_orvel_solvy_error_toast: "We couldn't start the set-up. Please try again.",
  },
});
