import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: { noFilters: 'No filters right now' },
});
