import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';

import { shouldHandleAction, verrinDomainActionCreators, verrinDomainReducer } from './store';

/** A new store with the domain's slice, as after a start. */
export function startToneStore(): void {
  const store = {
    domainFieldName: 'verrinDomain',
    reducer: verrinDomainReducer,
    actionCreators: verrinDomainActionCreators,
    shouldHandleAction,
  };
  initializeStatumFromManifests({ common: commonManifestStore, verrinDomain: { store } });
  dispatch(commonInit());
  dispatch(verrinDomainActionCreators.resetDomainState());
}
