import { loadWhenShown, type DomainManifest } from '#core/manifest';
import { DomainHubPage } from '#home';
import { removeOnlyCopies, removePersonRecords } from '#platform/authentication';

import { FullScreenModal, wrapWithFullScreenModal } from '../band-message/wrapWithFullScreenModal';
import { developerPages } from '../developer/developerPages';
import { HomeTabBarNavigatorFeed } from '../navigators/tab-bar/HomeTabBarNavigatorFeed';
import { LaunchPage } from '../pages/LaunchPage';
import { SplashscreenPage } from '../pages/SplashscreenPage';
import { getAccountServices } from '../start/preparation';
import { FeedPage } from './FeedPage';
import { lifecycleHandler } from './lifecycleHandler';
import { shellUiUpdateListener } from './uiUpdateListener';

const WebView = loadWhenShown(async () => ({
  default: (await import('#ui/pages')).RivuzeCorvaneCSWebView,
}));

export const baseManifest = {
  name: 'RivuzeShell',
  pages: {
    // These pages are loaded at once: two are the first screens, and the third handles the first
    // link.
    SplashscreenPage: { screen: SplashscreenPage },
    LaunchPage: { screen: LaunchPage },
    HomeTabBarNavigatorFeed: {
      screen: wrapWithFullScreenModal(FullScreenModal)(HomeTabBarNavigatorFeed),
    },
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
    if (scope !== 'All') return;
    await Promise.all([
      getAccountServices().then(({ clearPresentationCache }) => clearPresentationCache()),
      removeOnlyCopies(),
      removePersonRecords(),
      import('#platform/outbox').then(({ removeOutboxes }) => removeOutboxes()),
    ]);
  },
} satisfies DomainManifest;
