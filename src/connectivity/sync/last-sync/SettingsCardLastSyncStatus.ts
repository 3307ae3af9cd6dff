import { loadWhenShown } from '#core/manifest';

/** This room runs at every start, and the row would bring the kit's device views along. */
export const SettingsCardLastSyncStatus = loadWhenShown(() => import('./LastSyncRow'));
