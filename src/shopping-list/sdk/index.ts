export { configureSDKModuleManager } from './facade/configureSDKModuleManager';
export {
  COMPLETED,
  LIST_SDK_ADD_ITEM_EVENT,
  LIST_SDK_CHECK_OFF_ITEM_EVENT,
  LIST_SDK_CREATION_EVENT,
  LIST_SDK_DELETE_ITEM_EVENT,
  LIST_SDK_EDIT_ITEM_EVENT,
  LIST_SDK_GET_ITEMS_EVENT,
  LIST_SDK_GET_LISTS_EVENT,
  OTHER,
} from './facade/constants';
export { ListSdk } from './facade/ListSdk';
export { localIdOf } from './queue/items';
export { QMTRRecorder } from './services/recorders';
export {
  allListsSelector,
  currentListIdSelector,
  currentListItemsSelector,
  currentListSelector,
} from './store/selectors';
export { getSdkStore } from './store/store';
