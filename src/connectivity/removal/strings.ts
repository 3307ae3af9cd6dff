import { createLocalizationHelper } from '#ui/strings';

const defaultStrings = {
  unsynced_band:
    "Your band isn't connected. What it hasn't synced yet is lost when you remove it. To keep that, bring the band close to your phone first.",
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });
