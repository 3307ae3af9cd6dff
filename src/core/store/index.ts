export { createSliceReducer, type ActionHandlers, type ActionOf } from './createSliceReducer';
export { RivuzeStoreProvider } from './RivuzeStoreProvider';
export type {
  DomainActionCreators,
  DomainSlices,
  RootDomainState,
  StoreRegistry,
} from './RootDomainState';
export {
  dispatch,
  getActionCreators,
  getState,
  initializeStatumFromManifests,
  subscribe,
  type AsyncAction,
} from './store';
export { useStoreSelector } from './useStoreSelector';
