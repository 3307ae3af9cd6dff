import {
  applyMiddleware,
  combineReducers,
  legacy_createStore as createStore,
  type Middleware,
  type Reducer,
  type Store,
} from 'redux';

import { createLogger } from '#platform/utilities';

import type { SdkAction } from './actions';
import type { SdkState } from './state';

const log = createLogger('ShoppingListSdk');

/** Types alone: an action may hold what somebody buys. */
const logging: Middleware = () => (next) => (action) => {
  if (typeof action === 'object' && action && 'type' in action) log.info(String(action.type));
  return next(action);
};

const initialState: SdkState = {
  list: { allLists: new Map() },
  activityQueue: { queue: [] },
  network: { isOnline: true, networkStateChangeTime: 0 },
  csrf: { csrfTokens: [] },
  shoppingMetadata: { shoppingMetadataList: [] },
};

const sdkReducers: { [Slice in keyof SdkState]: Reducer<SdkState[Slice], SdkAction> } = {
  list(slice = initialState.list, action) {
    if (action.type === 'RESET_STORE') return initialState.list;
    return action.type === 'SHOW_LISTS' ? { allLists: action.allLists } : slice;
  },
  activityQueue(slice = initialState.activityQueue, action) {
    if (action.type === 'RESET_STORE') return initialState.activityQueue;
    return action.type === 'ACTIVITY_PERSIST' ? { queue: action.queue } : slice;
  },
  network(slice = initialState.network, action) {
    if (action.type !== 'DEVICE_GOES_ONLINE' && action.type !== 'DEVICE_GOES_OFFLINE') return slice;
    return {
      isOnline: action.type === 'DEVICE_GOES_ONLINE',
      networkStateChangeTime: action.payload,
    };
  },
  csrf(slice = initialState.csrf, action) {
    if (action.type === 'RESET_STORE') return initialState.csrf;
    return action.type === 'STORE_CSRF_TOKENS' ? { csrfTokens: action.tokens } : slice;
  },
  shoppingMetadata(slice = initialState.shoppingMetadata, action) {
    if (action.type !== 'STORE_SHOPPING_METADATA') return slice;
    return { shoppingMetadataList: action.shoppingMetadataList };
  },
};

function createSdkStore(isLogging: boolean): Store<SdkState, SdkAction> {
  const reducer: Reducer<SdkState, SdkAction> = combineReducers(sdkReducers);
  return isLogging ? createStore(reducer, applyMiddleware(logging)) : createStore(reducer);
}

let store = createSdkStore(false);

/**
 * The SDK's own store, apart from the application's. Nothing of it is written down: what waits and
 * what the service has answered have places of their own, by person.
 */
export const getSdkStore = () => store;

/** Replaces the store, before anybody uses it. */
export function configureStore({ isLogging }: { isLogging: boolean }): void {
  store = createSdkStore(isLogging);
}
