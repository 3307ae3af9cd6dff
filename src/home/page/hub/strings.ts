import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    domain_hub_title: 'Health data',
    domain_hub_inactive_title: 'Your past data',
    empty_hub_title: 'No health data yet',
    empty_hub_message: 'Your activity, sleep and more will show here. Pull down to check again.',
  },
});
