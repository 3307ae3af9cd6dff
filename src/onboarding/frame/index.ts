export { OOBEPageContainer, type OOBEPageContainerProps } from './OOBEPageContainer';

export { AccessoryBatteryDisplay } from './parts/AccessoryBatteryDisplay';
export { OobeActivityIndicator, OobeWaitingPage } from './parts/OobeActivityIndicator';
export { OobeHelpButton, OobeSubmitFeedbackButton } from './parts/links';
export { OobeNextButton } from './parts/OobeNextButton';
export { SignOutContainer } from './parts/SignOutContainer';

export { cachedOobeVideoAssets } from './cachedOobeVideoAssets';

// For the debug page.
export { MainPage } from './debug/MainPage';
export { OobeDebugInfo } from './debug/OobeDebugInfo';

export { createPlaceholderPage, createPlaceholderWorkflow } from './placeholders';
