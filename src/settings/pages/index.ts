export { settingsPageMetrics } from './main/settingsPageMetrics';
export { settingsDebugPages, settingsPages } from './settingsPages';
export { startSettings } from './startSettings';
