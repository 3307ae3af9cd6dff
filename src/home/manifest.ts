import { loadWhenShown, type DomainManifest } from '#core/manifest';
import { lazyListener } from '#home/contract';

declare module '#core/navigation' {
  interface PageParams {
    HomePageFeedDebugPage: undefined;
    DomainHubDebugPage: undefined;
    HubFeedUtilityDebugPage: undefined;
    HomePageDomainDebugPage: undefined;
  }
}

// The pages "Feed" and "Hub" belong to the shell, which takes their screens from `#home`.
export const homePageDomainManifest = {
  name: 'HomePage',
  pages: {},
  debugPages: {
    HomePageFeedDebugPage: {
      screen: loadWhenShown(() => import('./developer/HomePageFeedDebugPage')),
    },
    DomainHubDebugPage: { screen: loadWhenShown(() => import('./developer/DomainHubDebugPage')) },
    HubFeedUtilityDebugPage: {
      screen: loadWhenShown(() => import('./developer/HubFeedUtilityDebugPage')),
    },
    HomePageDomainDebugPage: {
      screen: loadWhenShown(() => import('./developer/HomePageDomainDebugPage')),
    },
  },
  homePageUpdateListener: {
    ...lazyListener('HomePage', () => import('./feedListener')),
    // This loads no code: the first deal waits for the server only once it has been asked.
    requestForZpxWidgets: async () => ({
      pageSlotMappings: { Homepage: ['scheduled', 'guaranteedScheduled'] },
      requestContext: {},
    }),
  },
  async prepare() {
    await (await import('./startHome')).startHome();
  },
  lifecycleHandler: {
    // When a start finds another account signed in, no change of person is announced.
    onLogout: async () => (await import('./startHome')).forgetAccount(),
  },
  async onAppDataDeletionRequested(scope) {
    if (scope === 'All') await (await import('./startHome')).deleteHomeData();
  },
} satisfies DomainManifest;
