export { BraskCloseButton, type BraskCloseButtonProps } from './BraskCloseButton';
export { BraskSectionHeader, type BraskSectionHeaderProps } from './BraskSectionHeader';
export {
  BraskCommonButton,
  type BraskCommonButtonProps,
  TutorialButtonPrimary,
  TutorialButtonSecondary,
} from './buttons';
export { GenericErrorModal } from './GenericErrorModal';
export { RivuzeSkeletonLoadingCircle } from './RivuzeSkeletonLoadingCircle';
