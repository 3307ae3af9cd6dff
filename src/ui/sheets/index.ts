export { RivuzeBottomSheet, type RivuzeBottomSheetHandle } from './card/RivuzeBottomSheet';
export { getBaseModalHorizontalPadding, RivuzeBaseModal } from './card/RivuzeBaseModal';
export { KeepClear } from './window/KeepClear';
export { SheetWindow } from './window/SheetWindow';
export { RivuzeFullScreenModal } from './RivuzeFullScreenModal';

export {
  RivuzeErrorModal,
  RivuzeInvalidInputErrorModal,
  RivuzeNetworkLoadingErrorModal,
} from './messages/errorModals';
export { RivuzeBottomSheetContent } from './messages/RivuzeBottomSheetContent';
export { RivuzeConfirmButtonBottomSheet } from './messages/RivuzeConfirmButtonBottomSheet';
export { helpTextStyles, RivuzeHelpLink } from './messages/RivuzeHelpLink';
export { RivuzeNotificationSettingsBottomSheet } from './messages/RivuzeNotificationSettingsBottomSheet';
