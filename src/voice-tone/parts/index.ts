export { calculateColumns, type ColumnGrid } from './calculateColumns';
export { UnreachableCaseError } from './UnreachableCaseError';
export { vbmTrackAnalytics } from './vbmTrackAnalytics';

// Set-up pages.
export { OOBEPageContainer } from './setup/OOBEPageContainer';
export { VbmOobeHeader, type VbmOobeHeaderHandle } from './setup/VbmOobeHeader';

export {
  DeleteConversationBottomSheet,
  TEST_ID_DELETE_CANCEL,
  TEST_ID_DELETE_CONFIRM,
} from './sheets/DeleteConversationBottomSheet';
export {
  type ButtonConfig,
  createButtonConfig,
  ToneGenericDoubleStackBottomSheet,
} from './sheets/ToneGenericDoubleStackBottomSheet';

export { ActivitySpinner, ToneActivityIndicator } from './loading';
export * from './textSizes';
