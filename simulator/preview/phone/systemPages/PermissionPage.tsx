import type { AndroidPermission } from '#native';
import { simulatedPhone } from '#simulator/phone';

import { displayName } from '../../../../app.json';
import { SystemSheet } from './SystemSheet';

const SUBJECTS: Record<AndroidPermission, string> = {
  'android.permission.BLUETOOTH_SCAN': 'nearby devices',
  'android.permission.BLUETOOTH_CONNECT': 'nearby devices',
  'android.permission.ACCESS_FINE_LOCATION': 'your location',
  'android.permission.ACCESS_COARSE_LOCATION': 'your location',
  'android.permission.READ_CALL_LOG': 'your call logs',
  'android.permission.READ_CONTACTS': 'your contacts',
  'android.permission.READ_PHONE_STATE': 'your phone calls',
  'android.permission.CAMERA': 'the camera',
  'android.permission.RECORD_AUDIO': 'the microphone',
  'android.permission.READ_CALENDAR': 'your calendar',
  'android.permission.WRITE_EXTERNAL_STORAGE': 'your photos',
};

export function PermissionPage() {
  const { answer, question } = simulatedPhone.permissions.prompt;
  const asked = question();
  if (!asked) return null;

  const isIphone = simulatedPhone.platform.current().name === 'ios';
  const isBluetoothOnIphone = isIphone && asked.includes('android.permission.BLUETOOTH_SCAN');
  const subjects = isBluetoothOnIphone
    ? ['Bluetooth']
    : new Set(asked.map((permission) => SUBJECTS[permission]));
  return (
    <SystemSheet title="Permission">
      <p>
        Allow {displayName} to access {new Intl.ListFormat('en').format(subjects)}?
      </p>
      <footer>
        {!isIphone && (
          <button type="button" onClick={() => answer('never_ask_again')}>
            Never
          </button>
        )}
        <button type="button" onClick={() => answer('denied')}>
          {/* An iPhone asks only once. */}
          {isIphone ? 'Don’t allow' : 'Not now'}
        </button>
        <button type="button" onClick={() => answer('granted')}>
          Allow
        </button>
      </footer>
    </SystemSheet>
  );
}
