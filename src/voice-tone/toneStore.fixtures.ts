/*
 * Installs the feature gate handler, registers three domains in one call, and then dispatches an
 * action for each. The dispatches come last, since the store they go to is set up by the
 * registration.
 */
import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import { myLabsManifest } from '#manifest/programs';
import { initializeFeatureGateHandler } from '#platform/configuration';
import { featureGateHandler } from '#platform/feature-gates';

import { shouldHandleAction, verrinDomainActionCreators, verrinDomainReducer } from './store';

/**
 * Creates a new store, as after a start. It includes programs, because the landing page shows them.
 */
export function startToneStore(): void {
  initializeFeatureGateHandler(featureGateHandler);
  const store = {
    domainFieldName: 'verrinDomain',
    reducer: verrinDomainReducer,
    actionCreators: verrinDomainActionCreators,
    shouldHandleAction,
  };
  initializeStatumFromManifests({
    common: commonManifestStore,
    verrinDomain: { store },
    labDomain: myLabsManifest,
  });
  dispatch(commonInit());
  // Besides `commonInit`, the lab and verrin domains each get a clearing action of their own.
  dispatch(myLabsManifest.store.actionCreators.clearLabDomainState());
  dispatch(verrinDomainActionCreators.resetDomainState());
}
