import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    beats_per_minute: '{value}bpm',
    degrees: '{value}°',
    percentage: '{value}%',

    graph: 'Graph',
    spoken_no_values: '{title}: no data',
    spoken_same_values: '{title}: {count} values of {value}',
    spoken_values: '{title}: {count} values from {lowest} to {highest}. Highest: {time}',
    spoken_elapsed: 'after {duration}',
    spoken_bar: '{label}: {value}',

    no_past_data_title: 'Nothing here yet',
    no_past_data_message: 'Once you wear a band and sync it, your figures will show up here.',

    night_start: 'Start of sleep, {time}',
    night_end: 'End of sleep, {time}',
    move_earlier: 'Earlier',
    move_later: 'Later',
  },
});
