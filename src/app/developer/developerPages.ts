import { loadWhenShown, type PageTable } from '#core/manifest';

declare module '#core/navigation' {
  interface PageParams {
    DebugPageIndex: undefined;
    NavigationV6UpgradeIntermediaryPage: { counter?: number };
  }
}

const pageOfKit = (name: keyof typeof import('#ui/developer')) => ({
  screen: loadWhenShown(async () => ({ default: (await import('#ui/developer'))[name] })),
});

/**
 * The shell's debug pages. This file is loaded at every start, but the pages only when they open.
 */
export const developerPages = {
  DebugPageIndex: { screen: loadWhenShown(() => import('./DebugPageIndex')) },
  Scopex: { screen: loadWhenShown(() => import('./scopex/ScopexNavigator')) },

  BuildInfoPage: { screen: loadWhenShown(() => import('./phone/BuildInfoPage')) },
  EngineInfoPage: { screen: loadWhenShown(() => import('./phone/EngineInfoPage')) },
  LocationDebugPage: { screen: loadWhenShown(() => import('./phone/LocationDebugPage')) },
  NetworkDebugPage: { screen: loadWhenShown(() => import('./phone/NetworkDebugPage')) },
  NotificationTestingPage: {
    screen: loadWhenShown(() => import('./phone/NotificationTestingPage')),
  },

  AnalyticsDebugPage: { screen: loadWhenShown(() => import('./services/AnalyticsDebugPage')) },
  CohortixDemoPage: { screen: loadWhenShown(() => import('./services/CohortixDemoPage')) },
  PersonAuthDebugPage: { screen: loadWhenShown(() => import('./services/PersonAuthDebugPage')) },
  RemoteConfigurationDebugPage: {
    screen: loadWhenShown(() => import('./services/RemoteConfigurationDebugPage')),
  },

  NavigationV6DebugPage: {
    screen: loadWhenShown(() => import('./navigation/NavigationV6DebugPage')),
  },
  NavigationV6UpgradeIntermediaryPage: {
    screen: loadWhenShown(() => import('./navigation/NavigationV6UpgradeIntermediaryPage')),
  },

  ComponentsDemoPage: { screen: loadWhenShown(() => import('./kit/ComponentsDemoPage')) },
  HeaderDebugPage: { screen: loadWhenShown(() => import('./kit/HeaderDebugPage')) },
  StylesDemoPage: { screen: loadWhenShown(() => import('./kit/StylesDemoPage')) },
  SwiperDemoPage: { screen: loadWhenShown(() => import('./kit/SwiperDemoPage')) },
  CalendarDebugPage: pageOfKit('CalendarDebugPage'),
  MireoComponentsDebugPage: pageOfKit('MireoComponentsDebugPage'),
  MireoLiteDebugPage: pageOfKit('MireoLiteDebugPage'),
} satisfies PageTable;
