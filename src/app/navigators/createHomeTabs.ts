import { loadWhenShown, type PageEntry } from '#core/manifest';
import type { HomeTab, HomeTabName } from '#core/navigation';

import { filterPages, pagesOf, type ManifestKey, type Manifests } from './pageTables';

// Which pages are in each tab's stack. Other pages open over the tabs, and cover their bar.

const FEED_AND_HUB: readonly ManifestKey[] = [
  'rivuzeAppManifest',
  'rivuzeVbcManifest',
  'sleepDomainManifest',
  'verrinManifest',
  'privacyManifest',
  'braskManifest',
  'nutritionManifest',
  'myLabsManifest',
  'connectivityManifest',
  'aiwManifest',
  'activityManifest',
  'nocturoManifest',
  'insightsManifest',
  'wobQuestManifest',
  'fitnessManifest',
  'rivuzeIdentityManifest',
  'pfpManifest',
  'ulvetManifest',
  'rivuzeOnboardingShellManifest',
  'mediaMetadataClientManifest',
  'orvelDeviceAlarmsManifest',
  'featureGateManifest',
];

const LAB: readonly ManifestKey[] = [
  'myLabsManifest',
  'rivuzeAppManifest',
  'rivuzeOnboardingShellManifest',
  'rivuzeVbcManifest',
  'sleepDomainManifest',
  'verrinManifest',
  'activityManifest',
  'nutritionManifest',
  'aiwManifest',
];

const LIVE: readonly ManifestKey[] = [
  'rivuzeAppManifest',
  'rivuzeOnboardingShellManifest',
  'verrinManifest',
];

const SETTINGS: readonly ManifestKey[] = [
  'rivuzeAppManifest',
  'rivuzeOnboardingShellManifest',
  'verrinManifest',
  'privacyManifest',
  'connectivityManifest',
  'saffoManifest',
  'accessoryFeedCardsManifest',
  'activityManifest',
  'deviceIntegrationManifest',
  'nocturoManifest',
  'rivuzeIdentityManifest',
  'featureGateManifest',
];

const FIRST_PAGES: Record<HomeTabName, string> = {
  Feed: 'FeedPageRoute',
  Hub: 'HubPageRoute',
  Lab: 'MyLabsBrowsePageWrapper',
  Live: 'LivePage',
  Settings: 'SettingsPage',
};

/** Names that open a tab. No other stack may show a second copy of a tab's first page. */
const TAB_NAMES = new Set(Object.entries(FIRST_PAGES).flat());

const livePage = { screen: loadWhenShown(() => import('../live/LivePage')) };

/** Creates the tabs in their order. If no manifest has a tab's first page, the tab is left out. */
export function createHomeTabs(manifests: Manifests): HomeTab[] {
  function tab(name: HomeTabName, first: PageEntry | undefined, keys: readonly ManifestKey[]) {
    if (!first) return [];
    const firstPage = FIRST_PAGES[name];
    const others = filterPages(
      pagesOf(manifests, keys),
      (page, { coversTabs, holdsWork }) => !TAB_NAMES.has(page) && !coversTabs && !holdsWork,
    );
    return [{ name, firstPage, pages: { [firstPage]: first, ...others } }];
  }

  const shell = manifests.rivuzeAppManifest?.pages;
  const innerPages = Object.fromEntries(
    Object.values(manifests)
      .flatMap(({ livePages = [] }) => livePages)
      .map(({ name }) => [name, [FIRST_PAGES.Live]]),
  );

  return [
    ...tab('Feed', shell?.Feed, FEED_AND_HUB),
    ...tab('Hub', shell?.Hub, FEED_AND_HUB),
    ...tab('Lab', manifests.myLabsManifest?.pages.MyLabsBrowsePageWrapper, LAB),
    ...tab('Live', livePage, LIVE).map((live) => ({ ...live, innerPages })),
    ...tab('Settings', shell?.SettingsPage, SETTINGS),
  ];
}
