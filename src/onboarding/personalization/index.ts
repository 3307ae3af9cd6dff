export { personalizationPages } from './pages';
export { generateProfileRestoreSettings, personRestoreSettings } from './restoreSettings';
