export { OOBEPageContainer } from './OOBEPageContainer';

export { AccessoryBatteryDisplay } from './parts/AccessoryBatteryDisplay';
export { Centered } from './parts/Centered';
export { createPhonePicture } from './parts/createPhonePicture';
export { OobeActivityIndicator, OobeWaitingPage } from './parts/OobeActivityIndicator';
export { OobeHelpButton, OobeSubmitFeedbackButton } from './parts/links';
export { OobeIllustration } from './parts/OobeIllustration';
export { OobeNextButton } from './parts/OobeNextButton';
export { SignOutContainer } from './parts/SignOutContainer';
export { VideoOrPicture } from './parts/VideoOrPicture';

export { cachedOobeVideoAssets } from './cachedOobeVideoAssets';

// A page for developers.
export { MainPage } from './developer/MainPage';
export { OobeDebugInfo } from './developer/OobeDebugInfo';
