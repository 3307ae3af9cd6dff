/*
 * Hands the sync's default texts to the localization helper and passes on the `getString` that it
 * returns.
 */
import { createLocalizationHelper } from '#ui/strings';

const defaultStrings = {
  last_sync: 'Last sync',
  needs_setup: 'Your band has to be set up again. Until then it syncs nothing.',
  last_sync_time: 'Last sync: {time}',
  never_synced: 'Not synced yet',
  unknown_time: '--',
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });
