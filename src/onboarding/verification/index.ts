export { verificationPages } from './pages';
export { privacyRestoreSettings } from './restoreSettings';
