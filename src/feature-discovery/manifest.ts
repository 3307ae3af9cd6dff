/*
 * Declares the debug pages and the lifecycle hooks of this domain. Both are reached through
 * dynamic imports, so reading the manifest doesn't load their code.
 */
import { loadWhenShown, type DomainManifest } from '#core/manifest';

declare module '#core/navigation' {
  interface PageParams {
    FeatureDiscoveryDebugPage: undefined;
    PushNotificationsDebugPage: undefined;
  }
}

/**
 * The module is evaluated once, at the first hook that runs. Later calls get the same instance.
 */
const loadHooks = () => import('./start');

export const notificationsManifest = {
  name: 'Notifications',
  pages: {},
  debugPages: {
    FeatureDiscoveryDebugPage: {
      screen: loadWhenShown(() => import('./developer/FeatureDiscoveryDebugPage')),
    },
    PushNotificationsDebugPage: {
      screen: loadWhenShown(() => import('./developer/PushNotificationsDebugPage')),
    },
  },
  lifecycleHandler: {
    onLoginStart: async () => (await loadHooks()).onLoginStart(),
    onMainExperience: async () => (await loadHooks()).onMainExperience(),
    onNewDay: async () => (await loadHooks()).onNewDay(),
    onLogout: async () => (await loadHooks()).onLogout(),
  },
} satisfies DomainManifest;
