import { goToAppDetailsSettings } from '#native';
import { isGrantedBy, readPermission, requestPermission } from '#platform/utilities';

export type VbcPermission = 'camera' | 'camera_roll';

const TAG = 'VbcPermissions';

/** Tells whether a permission is granted, without asking the person. */
export async function hasPermission(name: VbcPermission): Promise<'authorized' | 'denied'> {
  return (await isGrantedBy(() => readPermission(name), TAG)) ? 'authorized' : 'denied';
}

/** Asks for a permission. Tells whether it is granted then. */
export const promptForPermission = (name: VbcPermission): Promise<boolean> =>
  isGrantedBy(() => requestPermission(name), TAG);

/**
 * Opens the application's page in the phone's settings, where the person can take back a refusal.
 */
export async function goToSettingsPage(): Promise<void> {
  goToAppDetailsSettings();
}
