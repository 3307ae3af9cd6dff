export const graphsStrings = {
  activity_intensity_level_High: 'Intense',
  activity_intensity_level_Medium: 'Moderate',
  activity_intensity_level_Low: 'Light',
  activity_intensity_level_None: 'Sedentary',
  activity_intensity_graph_bar_accessibility_label: {
    one: '{name}: {count} point',
    other: '{name}: {count} points',
  },
  activity_intensity_graph_title: 'Points earned',
  activity_intensity_timeline_graph_week_title: 'Points each day',
  activity_band_not_worn: "Your band wasn't worn in this time, or hasn't synced yet.",
  activity_empty_state_add_workout: 'Add a workout to see your points here.',
} as const;
