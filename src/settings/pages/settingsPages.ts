import { loadWhenShown, type PageTable } from '#core/manifest';
import { profilePages } from '#identity/profile';

import { bandGuidePages } from './band-guide/bandGuidePages';
import { claimPages } from './claims/claimPages';
import { helpPages } from './help/helpPages';

declare module '#core/navigation' {
  interface PageParams {
    SettingsPage: { displayOrvelHintsPage?: boolean | string | null };
    NotificationsPage: undefined;
    AboutMyBandPage: undefined;
    QuickStartGuideDeviceSelectionPage: undefined;
    TipsAndTricksDevicesSelectionPage: undefined;
    FederatedSettingsDebugPage: undefined;
  }
}

/**
 * The pages of the settings. They have no manifest of their own, so the application's contains
 * them.
 */
export const settingsPages = {
  SettingsPage: {
    screen: loadWhenShown(() => import('./main/SettingsPage')),
    deepLinkEnabled: true,
  },
  NotificationsPage: { screen: loadWhenShown(() => import('./notifications/NotificationsPage')) },
  QuickStartGuideDeviceSelectionPage: {
    screen: loadWhenShown(() => import('./placements/QuickStartGuideDeviceSelection')),
  },
  TipsAndTricksDevicesSelectionPage: {
    screen: loadWhenShown(() => import('./placements/TipsAndTricksDevicesSelectionPage')),
  },
  AboutMyBandPage: { screen: loadWhenShown(() => import('./band/AboutMyBandPage')) },
  ...bandGuidePages,
  ...helpPages,
  ...profilePages,
  ...claimPages,
} satisfies PageTable;

export const settingsDebugPages = {
  FederatedSettingsDebugPage: {
    screen: loadWhenShown(() => import('./developer/FederatedSettingsDebugPage')),
  },
} satisfies PageTable;
