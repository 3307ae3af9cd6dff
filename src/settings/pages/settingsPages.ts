import type { PageTable } from '#core/manifest';
import { profilePages } from '#identity/profile';

import { claimPages } from './claims/claimPages';

/** The settings have no manifest: the application's own carries their pages. */
export const settingsPages = {
  ...profilePages,
  ...claimPages,
} satisfies PageTable;
