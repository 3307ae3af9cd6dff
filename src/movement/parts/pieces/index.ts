export { RivuzeSectionHeaderCarousel as BraskSectionHeader } from '#ui/headers';

export { BraskCloseButton } from './BraskCloseButton';
export { BraskCommonButton, TutorialButtonPrimary, TutorialButtonSecondary } from './buttons';
export { GenericErrorModal } from './GenericErrorModal';
export { PlayCircle } from './PlayCircle';
export { RivuzeSkeletonLoadingCircle } from './RivuzeSkeletonLoadingCircle';
