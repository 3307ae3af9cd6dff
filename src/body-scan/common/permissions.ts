import { goToAppDetailsSettings } from '#native';
import { isGrantedBy, readPermission, requestPermission } from '#platform/utilities';

export type VbcPermission = 'camera' | 'camera_roll';

const TAG = 'VbcPermissions';

/** Asks the person nothing. */
export async function hasPermission(name: VbcPermission): Promise<'authorized' | 'denied'> {
  return (await isGrantedBy(() => readPermission(name), TAG)) ? 'authorized' : 'denied';
}

/** Whether the permission is granted after the person was asked. */
export const promptForPermission = (name: VbcPermission): Promise<boolean> =>
  isGrantedBy(() => requestPermission(name), TAG);

/** Opens the application's page of the phone's settings, where a refusal is taken back. */
export async function goToSettingsPage(): Promise<void> {
  goToAppDetailsSettings();
}
