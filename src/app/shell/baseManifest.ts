import { loadWhenShown, type DomainManifest } from '#core/manifest';
import { DomainHubPage } from '#home';

import { FullScreenModal, wrapWithFullScreenModal } from '../band-message/wrapWithFullScreenModal';
import { developerPages } from '../developer/developerPages';
import { HomeTabBarNavigatorFeed } from '../navigators/tab-bar/HomeTabBarNavigatorFeed';
import { SplashscreenPage } from '../pages/SplashscreenPage';
import { getAccountServices } from '../startup/preparation';
import { FeedPage } from './FeedPage';
import { lifecycleHandler } from './lifecycleHandler';
import { shellUiUpdateListener } from './uiUpdateListener';

const WebView = loadWhenShown(async () => ({
  default: (await import('#ui/pages')).RivuzeCorvaneCSWebView,
}));

export const baseManifest = {
  name: 'RivuzeShell',
  pages: {
    // These two are there at once: one is the first screen, and the other takes the first link.
    SplashscreenPage: { screen: SplashscreenPage },
    HomeTabBarNavigatorFeed: {
      screen: wrapWithFullScreenModal(FullScreenModal)(HomeTabBarNavigatorFeed),
    },
    LaunchPage: { screen: loadWhenShown(() => import('../pages/LaunchPage')) },
    UserHasLoggedOutPage: { screen: loadWhenShown(() => import('../pages/UserHasLoggedOutPage')) },
    LoggingOutPage: { screen: loadWhenShown(() => import('../pages/LoggingOutPage')) },
    RivuzeWebView: { screen: WebView },
    RivuzeCorvaneCSWebView: { screen: WebView },

    Feed: { screen: FeedPage, deepLinkEnabled: true },
    Hub: { screen: DomainHubPage, deepLinkEnabled: true },
  },
  debugPages: developerPages,
  banners: { slots: ['RivuzeHomePage', 'RivuzeHomePageSync'], channels: ['SyncError'] },
  lifecycleHandler,
  uiUpdateListener: shellUiUpdateListener,
  async onAppDataDeletionRequested(scope) {
    if (scope === 'All') await (await getAccountServices()).clearPresentationCache();
  },
} satisfies DomainManifest;
