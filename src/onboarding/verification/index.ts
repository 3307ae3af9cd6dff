export { privacyRestoreSettings } from './restoreSettings';
export { completePrivacyVerification } from './step/completePrivacyVerification';
export { initiatePrivacyVerification } from './step/initiatePrivacyVerification';
export { usesPin } from './step/pinSetup';
export { verificationPages } from './verificationPages';
