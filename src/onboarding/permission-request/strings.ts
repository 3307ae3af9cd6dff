import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    oobe_battery_notification_title: 'Know when to charge',
    oobe_battery_notification_description:
      'Allow notifications, and Orvel tells you when your battery runs low. You can change this in Settings at any time.',
    oobe_tips_notification_title: 'Discover more',
    oobe_tips_notification_description:
      "Allow notifications, and Orvel gives you ideas for what you haven't tried yet. You can change this in Settings at any time.",
    oobe_battery_notification_allow: 'Allow notifications',
    oobe_battery_notification_skip: 'Not now',
  },
});
