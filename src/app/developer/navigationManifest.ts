/*
 * Declares the debug page for links, whose module is loaded by a dynamic import.
 */
import { loadWhenShown, type DomainManifest } from '#core/manifest';

export const navigationManifest = {
  name: 'Navigation',
  pages: {},
  debugPages: {
    HttpDeepLinksDebugPage: {
      screen: loadWhenShown(() => import('./navigation/HttpDeepLinksDebugPage')),
    },
  },
} satisfies DomainManifest;
