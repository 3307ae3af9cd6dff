import {
  applyMiddleware,
  legacy_createStore as createStore,
  type Middleware,
  type Store,
} from 'redux';

import { createLogger } from '#platform/utilities';
import type { AllLists } from '#shopping-list/contract';

import type { SdkAction } from './actions';
import type { SdkState } from './state';

const log = createLogger('ShoppingListSdk');

/** Logs only the types of actions, as an action may hold what somebody buys. */
const logging: Middleware = () => (next) => (action) => {
  if (typeof action === 'object' && action && 'type' in action) log.info(String(action.type));
  return next(action);
};

const initialState: SdkState = {
  list: { allLists: new Map() },
  network: { isOnline: true },
  csrf: { csrfTokens: [] },
  shoppingMetadata: { shoppingMetadataList: [] },
};

/** A current list that is gone gives way to the default one. */
function withLists({ currentListId = '' }: SdkState['list'], allLists: AllLists) {
  if (allLists.has(currentListId)) return { allLists, currentListId };
  const others = Array.from(allLists.values(), ({ listInfo }) => listInfo);
  return { allLists, currentListId: others.find(({ defaultList }) => defaultList)?.listId };
}

function reduce(state: SdkState = initialState, action: SdkAction): SdkState {
  switch (action.type) {
    case 'SHOW_LISTS':
      return { ...state, list: withLists(state.list, action.allLists) };
    case 'SET_CURRENT_LIST':
      return { ...state, list: { ...state.list, currentListId: action.listId } };
    case 'DEVICE_GOES_ONLINE':
    case 'DEVICE_GOES_OFFLINE':
      return { ...state, network: { isOnline: action.type === 'DEVICE_GOES_ONLINE' } };
    case 'STORE_CSRF_TOKENS':
      return { ...state, csrf: { csrfTokens: action.tokens } };
    case 'STORE_SHOPPING_METADATA':
      return {
        ...state,
        shoppingMetadata: { shoppingMetadataList: action.shoppingMetadataList },
      };
    case 'RESET_STORE':
      return {
        ...initialState,
        network: state.network,
        shoppingMetadata: state.shoppingMetadata,
      };
    default:
      // Redux sends actions of its own.
      return state;
  }
}

const createSdkStore = (isLogging: boolean): Store<SdkState, SdkAction> =>
  isLogging ? createStore(reduce, applyMiddleware(logging)) : createStore(reduce);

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
