export { RivuzeSectionHeaderCarousel as BraskSectionHeader } from '#ui/headers';

export { BraskCloseButton } from './BraskCloseButton';
export { BraskCommonButton, TutorialButtonPrimary, TutorialButtonSecondary } from './buttons';
export { GenericErrorModal } from './GenericErrorModal';
export { RivuzeSkeletonLoadingCircle } from './RivuzeSkeletonLoadingCircle';
