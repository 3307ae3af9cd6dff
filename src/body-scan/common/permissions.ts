export type VbcPermission = 'camera' | 'camera_roll';

/** Not built yet. */
export async function hasPermission(_name: VbcPermission): Promise<'authorized' | 'denied'> {
  return 'denied';
}

/** Not built yet. Whether the permission is granted after the person was asked. */
export async function promptForPermission(_name: VbcPermission): Promise<boolean> {
  return false;
}

/** Not built yet. Opens the application's page of the phone's settings. */
export async function goToSettingsPage(): Promise<void> {}
