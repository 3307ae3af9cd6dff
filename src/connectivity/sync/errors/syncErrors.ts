/*
 * Holds the one table that describes the sync errors, and a check for ids that come from outside
 * the type system. showErrorToast reads from it whether an error is held back and which banner it
 * needs, and getSyncString reads the text and the code.
 */
import type { SyncErrorStringId } from '#connectivity/sync-state';

interface SyncError {
  /** The code for testers, which shows in debug and pre-release builds. */
  code: string;
  /**
   * The kind of text, which several errors may share. Two kinds do more: notConnected makes
   * showErrorToast fetch the treatment and offer the reconnect banner, and needsSetup shows the
   * setup banner.
   */
  says:
    | 'noInternet'
    | 'cantSync'
    | 'unknown'
    | 'needsSetup'
    | 'bluetoothOff'
    | 'noPermission'
    | 'notConnected';
  /**
   * Whether the error is about the band. It's hidden while the session is unhealthy, as the
   * full-page message explains that better.
   */
  isAboutBand?: true;
}

/**
 * The Record type demands an entry for each id. Codes are unique, so testers can tell apart errors
 * with the same text, such as 3.0.1 and 5.0.1.
 */
export const SYNC_ERRORS: Record<SyncErrorStringId, SyncError> = {
  NO_INTERNET: { code: '1', says: 'noInternet' },
  SYNC_REQUEST_TIMEOUT: { code: '2', says: 'cantSync', isAboutBand: true },
  UI_SYNC_UI_UPDATE_ERROR: { code: '3.0.1', says: 'cantSync' },
  ERROR_COMMUNICATING_WITH_ACCESSORY: { code: '3.0.2', says: 'cantSync', isAboutBand: true },
  DATA_PIPELINE_TIME_OUT: { code: '3.0.3', says: 'cantSync', isAboutBand: true },
  UI_SYNC_DATA_PIPELINE_DOWNLOAD_ERROR: { code: '3.0.4', says: 'cantSync', isAboutBand: true },
  UI_SYNC_DATA_PIPELINE_UPLOAD_ERROR: { code: '3.0.5', says: 'cantSync' },
  NO_ACCESSORY_PAIRED: { code: '3.5.1', says: 'unknown', isAboutBand: true },
  ACCESSORY_NEEDS_SETUP: { code: '3.5.2', says: 'needsSetup', isAboutBand: true },
  UI_SYNC_INIT_ERROR: { code: '3.5.3', says: 'unknown' },
  BLUETOOTH_DISABLED: { code: '4', says: 'bluetoothOff', isAboutBand: true },
  ERROR_COMMUNICATING_WITH_FGS: { code: '5.0.1', says: 'cantSync' },
  REFRESH_REQUEST_TIMEOUT: { code: '5.0.2', says: 'cantSync' },
  BLUETOOTH_PERMISSIONS_DENIED: { code: '6', says: 'noPermission' },
  NO_ACCESSORY_CONNECTED: { code: '11', says: 'notConnected', isAboutBand: true },
  NO_SESSION_CONNECTED: { code: '12', says: 'notConnected', isAboutBand: true },
};

/**
 * Own keys alone count, so an inherited name such as "toString" is refused, which the `in`
 * operator would accept.
 */
export function isSyncErrorStringId(value: unknown): value is SyncErrorStringId {
  return typeof value === 'string' && Object.hasOwn(SYNC_ERRORS, value);
}
