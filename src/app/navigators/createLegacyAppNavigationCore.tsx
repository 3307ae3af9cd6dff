import type { ComponentType, ReactElement } from 'react';

import type { PageTable } from '#core/manifest';
import {
  createMainExperienceWrapperPages,
  createWrapperPages,
  LegacyNavigationContainer,
  useAppExperience,
  type HomeTab,
} from '#core/navigation';

import { createHomeTabs } from './createHomeTabs';
import { requirePage, type Manifests } from './pageTables';
import { Stack, stackOptions } from './Stack';
import { TabScreensContext } from './tab-bar/HomeTabBarNavigatorFeed';

/** Creates a tab's stack. Its screens are only created when the tab first opens. */
function createTabStack({ firstPage, pages }: HomeTab): ComponentType {
  let screens: ReactElement | undefined;
  const getScreens = () => (screens ??= createWrapperPages(pages));

  return function TabStack() {
    return (
      <Stack.Navigator initialRouteName={firstPage} screenOptions={stackOptions}>
        {getScreens()}
      </Stack.Navigator>
    );
  };
}

/**
 * Creates the tree in the root's first screen: the top-level routes, and in one of them the tab
 * bar.
 */
export function createLegacyAppNavigationCore(
  manifests: Manifests,
  pagesOverTabs: PageTable,
): ComponentType {
  const shellPage = (name: string) => requirePage(manifests, 'rivuzeAppManifest', name);

  const tabs = createHomeTabs(manifests);
  const tabScreens = createWrapperPages(
    Object.fromEntries(tabs.map((tab) => [tab.name, { screen: createTabStack(tab) }])),
  );
  const deepLinkMaps = Object.values(manifests).map(({ deepLinkMap = {} }) => deepLinkMap);

  // Only the tab bar starts the lifecycle's main experience, as a second onboarding opens its pages
  // over the tabs.
  const mainScreen = createMainExperienceWrapperPages({
    TopLevelHomeTabBarFeed: shellPage('HomeTabBarNavigatorFeed'),
  });
  const otherScreens = createWrapperPages({
    TopLevelLaunchPage: shellPage('LaunchPage'),
    TopLevelOobe: requirePage(manifests, 'rivuzeOnboardingShellManifest', 'Start'),
    TopLevelLoggedOut: shellPage('UserHasLoggedOutPage'),
    TopLevelLoggingOut: shellPage('LoggingOutPage'),
  });

  return function LegacyAppNavigationCore() {
    const experience = useAppExperience();

    return (
      <TabScreensContext value={tabScreens}>
        <LegacyNavigationContainer tabs={tabs} pages={pagesOverTabs} deepLinkMaps={deepLinkMaps}>
          <Stack.Navigator initialRouteName={experience} screenOptions={stackOptions}>
            {mainScreen}
            {otherScreens}
          </Stack.Navigator>
        </LegacyNavigationContainer>
      </TabScreensContext>
    );
  };
}
