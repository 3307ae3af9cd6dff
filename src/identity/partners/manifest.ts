import { loadWhenShown, type DomainManifest } from '#core/manifest';

import { saffoActionCreators } from './actions';
import type { PartnerLinkStatus } from './client/records';
import { saffoReducer, shouldHandleAction } from './store';

declare module '#core/navigation' {
  interface PageParams {
    ThirdPartyListPage: undefined;
    ThirdPartyLinkPage: { partnerLinkStatus: PartnerLinkStatus };
    HealthKitPage: undefined;
    HealthKitDebugPage: undefined;
    HealthKitTempPage: undefined;
  }
}

export const saffoManifest = {
  name: 'Saffo',
  pages: {
    ThirdPartyListPage: { screen: loadWhenShown(() => import('./list/ThirdPartyListPage')) },
    ThirdPartyLinkPage: {
      screen: loadWhenShown(() => import('./link/ThirdPartyLinkPage')),
      // Swiping back is off, as it would skip the question about unsaved changes.
      options: { gestureEnabled: false },
    },
    HealthKitPage: { screen: loadWhenShown(() => import('./health-store/HealthKitPage')) },
  },
  debugPages: {
    HealthKitDebugPage: {
      screen: loadWhenShown(() => import('./developer/HealthKitDebugPage')),
    },
    HealthKitTempPage: { screen: loadWhenShown(() => import('./health-store/HealthKitTempPage')) },
  },
  store: {
    domainFieldName: 'saffoDomain',
    reducer: saffoReducer,
    actionCreators: saffoActionCreators,
    shouldHandleAction,
  },
} satisfies DomainManifest;
