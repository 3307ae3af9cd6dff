/*
 * Describes the feature-gate domain to the application: its page, its debug pages and its store.
 * Screens are imported dynamically, so their modules load when needed and not together with this
 * manifest.
 */
import { loadWhenShown, type DomainManifest } from '#core/manifest';

import { FeatureGateConstants } from './FeatureGateConstants';
import type { FeedbackType } from './report/FeedbackType';
import {
  featureGateStoreActionCreators,
  featureGateStoreReducer,
  shouldHandleAction,
} from './store';

/**
 * Merges the pages into the navigation's own interface, which gives `navigate` their parameter
 * types. `undefined` marks a page that takes none.
 */
declare module '#core/navigation' {
  interface PageParams {
    NordixFeedbackPage: { feedbackType: FeedbackType };
    FeatureGateDomainHelloWorldPage: undefined;
    NordixFeedbackDebugPage: undefined;
    OpaqueContextDebugPage: undefined;
  }
}

/**
 * `satisfies` checks the shape but keeps the exact type. Page names here must match those in
 * `PageParams`.
 */
export const featureGateManifest = {
  name: FeatureGateConstants.DOMAIN_NAME,
  pages: {
    NordixFeedbackPage: {
      screen: loadWhenShown(() => import('./page/NordixFeedbackPage')),
      options: { headerShown: false },
    },
  },
  debugPages: {
    FeatureGateDomainHelloWorldPage: {
      screen: loadWhenShown(() => import('./developer/FeatureGateDomainHelloWorldPage')),
    },
    NordixFeedbackDebugPage: {
      screen: loadWhenShown(() => import('./developer/NordixFeedbackDebugPage')),
    },
    OpaqueContextDebugPage: {
      screen: loadWhenShown(() => import('./developer/OpaqueContextDebugPage')),
    },
  },
  store: {
    domainFieldName: FeatureGateConstants.STORE_NAME,
    reducer: featureGateStoreReducer,
    actionCreators: featureGateStoreActionCreators,
    shouldHandleAction,
  },
} satisfies DomainManifest;
