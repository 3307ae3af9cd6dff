import { nativeModule } from '../nativeModule';
import { writeToNativeLog } from './log';
import { NotificationAccess } from './permissions';

export interface SystemSettingsModule {
  openApplicationPage(): Promise<void>;
  /** Opens the phone's Bluetooth settings. Only Android allows this. */
  openBluetoothPage(): Promise<void>;
}

const SystemSettings = nativeModule<SystemSettingsModule>('SystemSettings');

function logFailure(error: unknown) {
  writeToNativeLog('error', 'SystemSettings', `The settings didn't open: ${String(error)}`);
}

/** Opens the application's own page in the phone's settings. */
export function goToAppDetailsSettings(): void {
  SystemSettings.openApplicationPage().catch(logFailure);
}

export function goToBluetoothSettings(): void {
  SystemSettings.openBluetoothPage().catch(logFailure);
}

/** Opens the settings for notification access. Rejects if that fails. */
export async function redirectToPermissionsPage(): Promise<void> {
  await NotificationAccess.openSettings();
}
