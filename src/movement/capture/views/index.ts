export { AnimatedCameraContainer } from './AnimatedCameraContainer';
export { BraskCameraView } from './BraskCameraView';
export { BraskPreviewComponent } from './BraskPreviewComponent';
export { BraskSessionEndComponent } from './BraskSessionEndComponent';
export { NetworkIssueModal } from './NetworkIssueModal';
export { PoseVerificationComponent } from './PoseVerificationComponent';
