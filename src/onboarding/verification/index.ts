export { privacyRestoreSettings } from './restoreSettings';
export { completePrivacyVerification, makeCurrentPerson } from './step/completePrivacyVerification';
export { initiatePrivacyVerification } from './step/initiatePrivacyVerification';
export { verificationPages } from './verificationPages';
