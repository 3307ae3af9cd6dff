import type { ReactElement } from 'react';

import { loadWhenShown, type PageEntry, type PageTable } from '#core/manifest';
import { createWrapperPages, type AppExperience } from '#core/navigation';
import { isStoreBuild } from '#platform/utilities';

import { createLegacyAppNavigationCore } from './createLegacyAppNavigationCore';
import { filterPages, mergePages, requirePage, type Manifests } from './pageTables';

/** Pages that onboarding can open besides its own. */
const PAGES_DURING_ONBOARDING = new Set([
  'RivuzeWebView',
  'RivuzeCorvaneCSWebView',
  'SettingsHelpPage',
]);

const FloatingActionModal: PageEntry = {
  screen: loadWhenShown(async () => ({
    default: (await import('#ui/floating-menu')).FloatingActionModal,
  })),
  options: {
    presentation: 'transparentModal',
    animation: 'fade',
    contentStyle: { backgroundColor: 'transparent' },
  },
};

/** The root stack's screens for each experience: its own, and those that may open over it. */
export function createRootScreens(manifests: Manifests): Record<AppExperience, ReactElement> {
  const list = Object.values(manifests);
  const allManifestPages = mergePages(list.map(({ pages }) => pages));
  const allDebugPages = isStoreBuild() ? {} : mergePages(list.map(({ debugPages }) => debugPages));
  const pagesOverTabs = { FloatingActionModal, ...allManifestPages, ...allDebugPages };

  const legacyTree: PageEntry = {
    screen: createLegacyAppNavigationCore(manifests, pagesOverTabs),
    options: { animation: 'fade' },
  };
  const group = (experience: AppExperience, pages?: PageTable) =>
    createWrapperPages({ [experience]: legacyTree, ...pages });

  return {
    TopLevelSplashscreen: createWrapperPages({
      TopLevelSplashscreen: requirePage(manifests, 'rivuzeAppManifest', 'SplashscreenPage'),
    }),
    TopLevelLaunchPage: group('TopLevelLaunchPage'),
    TopLevelOobe: group(
      'TopLevelOobe',
      filterPages(allManifestPages, (name) => PAGES_DURING_ONBOARDING.has(name)),
    ),
    TopLevelHomeTabBarFeed: group('TopLevelHomeTabBarFeed', pagesOverTabs),
    TopLevelLoggedOut: group('TopLevelLoggedOut'),
    TopLevelLoggingOut: group('TopLevelLoggingOut'),
  };
}
