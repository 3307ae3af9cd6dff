import type { AndroidPermission } from '#native';
import { simulatedPhone } from '#simulator/phone';

import { displayName } from '../../../../app.json';
import { ConsentSheet } from './ConsentSheet';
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

const describeSubjects = (asked: readonly AndroidPermission[]) =>
  new Intl.ListFormat('en').format(new Set(asked.map((permission) => SUBJECTS[permission])));

export function PermissionPage() {
  const { answer, question } = simulatedPhone.permissions.prompt;
  const asked = question();
  if (!asked) return null;

  if (simulatedPhone.platform.current().name === 'ios') {
    const isBluetooth = asked.includes('android.permission.BLUETOOTH_SCAN');
    const subject = isBluetooth ? 'Bluetooth' : describeSubjects(asked);
    return (
      <ConsentSheet
        title={`Allow ${displayName} to access ${subject}?`}
        answer={(isAllowed) => answer(isAllowed ? 'granted' : 'denied')}
      />
    );
  }

  return (
    <SystemSheet title="Permission">
      <p>
        Allow {displayName} to access {describeSubjects(asked)}?
      </p>
      <footer>
        <button type="button" onClick={() => answer('never_ask_again')}>
          Never
        </button>
        <button type="button" onClick={() => answer('denied')}>
          Not now
        </button>
        <button type="button" onClick={() => answer('granted')}>
          Allow
        </button>
      </footer>
    </SystemSheet>
  );
}
