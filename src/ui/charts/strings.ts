/*
 * Creates the charts' `getString` from default English texts with named placeholders in braces.
 */
import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    hour_before_noon: '{hour} AM',
    hour_after_noon: '{hour} PM',
    percentage: '{value}%',
    spoken_bar: '{period}: {value}',
    spoken_target: 'Target: {value}',
  },
});
