import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    percentage: '{percentage}%',
    a11y_battery_discharging: 'Battery {percentage}%',
    a11y_battery_charging: 'Battery {percentage}%, charging',
    a11y_battery_unknown: 'Battery level unknown',
    a11y_sync_pending: 'Waiting to sync',
    a11y_syncing: 'Syncing',

    microphones: 'Microphones',
    microphones_on: 'On',
    microphones_off: 'Off',
    microphones_unknown: '--',

    card_tooltip: "Tap the card for this device's settings.",
    a11y_card_tooltip_hint: 'Dismisses this tip',
  },
});
