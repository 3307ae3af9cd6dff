import { composeWithDevToolsDevelopmentOnly } from '@redux-devtools/extension';
import { applyMiddleware, legacy_createStore as createStore, type Store } from 'redux';
import { thunk, type ThunkAction, type ThunkDispatch } from 'redux-thunk';

import type { DomainAction } from '#core/manifest';

import { getRivuzeActionCreators } from './getRivuzeActionCreators';
import { getRivuzeRootReducer } from './getRivuzeRootReducer';
import type {
  DomainActionCreators,
  ManifestsByStoreField,
  RootDomainState,
} from './RootDomainState';

/** A function that is called with `dispatch` and `getState`. Side effects belong here. */
export type AsyncAction<Result = Promise<void>> = ThunkAction<
  Result,
  RootDomainState,
  undefined,
  DomainAction
>;

type RivuzeStore = Store<RootDomainState, DomainAction> & {
  dispatch: ThunkDispatch<RootDomainState, undefined, DomainAction>;
};

let store: RivuzeStore | undefined;
let actionCreators: DomainActionCreators | undefined;

/** Creates the application's store. A second call replaces it. */
export function initializeStatumFromManifests(manifests: ManifestsByStoreField): void {
  const enhancer = composeWithDevToolsDevelopmentOnly(applyMiddleware(thunk));
  store = createStore(getRivuzeRootReducer(manifests), enhancer);
  actionCreators = getRivuzeActionCreators(manifests);
}

export function getStore(): RivuzeStore {
  if (!store) throw new Error('store is not initialized yet.');
  return store;
}

export function getState(): RootDomainState {
  return getStore().getState();
}

/**
 * Dispatches an action. It returns nothing, even for an asynchronous one, so nobody can wait for
 * that.
 */
export function dispatch(action: DomainAction | AsyncAction<unknown>): void {
  getStore().dispatch(action);
}

/** Calls the listener after every dispatch, until the returned function is called. */
export function subscribe(listener: () => void): () => void {
  return getStore().subscribe(listener);
}

export function getActionCreators(): DomainActionCreators {
  if (!actionCreators) throw new Error('rivuzeActionCreator is not initialized yet.');
  return actionCreators;
}
