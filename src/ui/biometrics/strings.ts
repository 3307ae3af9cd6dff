import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    sleep_stages: 'Sleep stages',
    time_range: '{start} - {end}',
    spoken_time_range: '{start} to {end}',
    spoken_segment: '{title}, {times}',
  },
});
