import { loadWhenShown } from '#core/manifest';

/**
 * The row is loaded later, as this folder is loaded at every start, and the row needs the device
 * views.
 */
export const SettingsCardLastSyncStatus = loadWhenShown(() => import('./LastSyncRow'));
