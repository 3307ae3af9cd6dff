import { loadWhenShown, type DomainManifest } from '#core/manifest';
import { lazyListener } from '#home/contract';

import { ulvetActionCreators } from './actions';
import { shouldHandleAction, ulvetReducer } from './store';

declare module '#core/navigation' {
  interface PageParams {
    UlvetHelloWorld: { name?: string };
    PageWithoutProps: undefined;
  }
}

// This file runs at every start. Whatever draws or fetches is loaded when it is first needed.
// Where a domain's own start belongs: "The start" in the README.
export const ulvetManifest = {
  name: 'Ulvet',
  pages: {},
  debugPages: {
    UlvetHelloWorld: { screen: loadWhenShown(() => import('./hello/UlvetHelloWorld')) },
    PageWithoutProps: {
      screen: loadWhenShown(async () => ({
        default: (await import('#ui/pages')).PageWithoutProps,
      })),
    },
  },
  store: {
    domainFieldName: 'ulvetDomain',
    reducer: ulvetReducer,
    actionCreators: ulvetActionCreators,
    shouldHandleAction,
  },
  homePageUpdateListener: lazyListener('Ulvet', () => import('./feed/home/listener')),
} satisfies DomainManifest;
