/*
 * Turns the id of a sync error into the text of its toast. The entry in SYNC_ERRORS says which
 * kind of text is needed, and the kind decides which of three string sources is asked. The
 * treatment matters only for a missing band.
 */
import type { SyncErrorStringId } from '#connectivity/sync-state';
import { isDebugBuild, isPreReleaseBuild } from '#platform/utilities';
import { commonStrings, platformLocalization } from '#ui/strings';

import { getString } from '../strings';
import { getAccessoryNotConnectedToastMessage } from './accessoryNotConnectedExperience';
import { SYNC_ERRORS } from './syncErrors';

const PLATFORM_KEYS = {
  cantSync: 'ui_sync_cant_sync_server',
  unknown: 'ui_sync_cant_sync_server_unknown',
  bluetoothOff: 'band_bluetooth_off_on_sync',
  noPermission: 'bluetooth_permissions_denied',
} as const;

function getText(id: SyncErrorStringId, treatment: string | undefined): string {
  const { says } = SYNC_ERRORS[id];
  if (says === 'noInternet') return commonStrings.getString('no_internet_connection');
  if (says === 'needsSetup') return getString('needs_setup');
  // Empty if the treatment has no text. showErrorToast returns earlier in that case, so it shows
  // no empty toast.
  if (says === 'notConnected') return getAccessoryNotConnectedToastMessage(treatment) ?? '';
  // Only the keys of PLATFORM_KEYS are left here, so a new kind of text without a source doesn't
  // compile.
  return platformLocalization.getString(PLATFORM_KEYS[says]);
}

/** The text of a sync's error. `treatment` belongs to the feature for missing bands. */
export function getSyncString(id: SyncErrorStringId, treatment?: string): string {
  const text = getText(id, treatment);
  return isDebugBuild() || isPreReleaseBuild() ? `${text} (Err:${SYNC_ERRORS[id].code})` : text;
}
