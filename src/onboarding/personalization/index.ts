export { personalizationPages } from './personalizationPages';
export { generateProfileRestoreSettings, personRestoreSettings } from './restoreSettings';
