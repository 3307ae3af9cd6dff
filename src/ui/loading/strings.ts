import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: { loading: 'Loading', syncing: 'Syncing' },
});
