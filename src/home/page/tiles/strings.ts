import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    pinned_tile_config_title: 'You can choose 4 metrics to track.',
    pinned_tile_config_count: '{count} of {max} chosen',
    pinned_tile_config_save: 'Save',
    pinned_tile_config_error: "Your choice couldn't be saved. Please try again.",
    pinned_metric_config_button_accessibility_label: 'Change pinned metric tiles',
  },
});
