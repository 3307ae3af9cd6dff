/*
 * Offers buttons that set the enrolled state on the stored band, or put a mock voice profile into
 * storage and delete it. The outcome appears in an alert. Presses run through attempt, so an
 * action that throws is logged and shows no alert of its own.
 */
import { Alert } from 'react-native';

import { getBooleanState, getStoredAccessory, setBooleanState } from '#connectivity/accessory';

import { deleteVoiceProfileFromStorage, mockVoiceProfileInStorage } from '../../../data/profile';
import { attempt } from '../../attempt';
import type { DebugToolSection } from '../HelperButtonsList';

/**
 * The write and the read that checks it must use the same name.
 */
const ENROLLED_STATE = 'AudioCaptureIntended';

async function setEnrolledStateOnBand(isEnrolled: boolean): Promise<void> {
  // Without a stored band there is nothing to write to, so the action ends with an alert.
  const band = await getStoredAccessory();
  if (!band) {
    Alert.alert('No connected accessory. Cannot set enrolled state on band.');
    return;
  }
  await setBooleanState(band, ENROLLED_STATE, isEnrolled);
  // Read back after the write, so the alert can show a value that differs from the requested one.
  const stored = await getBooleanState(band, ENROLLED_STATE);
  Alert.alert(
    `Attempting to set enrolled state to ${isEnrolled}. Enrolled state value on band is ${stored}`,
  );
}

/**
 * The const assertion keeps the type field a literal, which DebugToolItem needs to recognize a
 * button.
 */
const button = (testID: string, title: string, action: () => Promise<void>) =>
  ({ type: 'ListItemButton', testID, title, onPress: () => attempt(action) }) as const;

export function createAccessorySection(): DebugToolSection {
  return {
    title: 'Accessory Helpers',
    data: [
      button('accessory-enrolled-state', 'Set Band to Enrolled State', () =>
        setEnrolledStateOnBand(true),
      ),
      button('accessory-unenrolled-state', 'Set Band to Unenrolled State', () =>
        setEnrolledStateOnBand(false),
      ),
      button('mock-voice-profile-in-storage-debug', 'Mock Voice Profile In Storage', async () =>
        Alert.alert(`mockVoiceProfileInStorage returned: ${await mockVoiceProfileInStorage()}`),
      ),
      button(
        'delete-voice-profile-from-storage-debug',
        'Delete Voice Profile From Storage',
        async () =>
          Alert.alert(
            `deleteVoiceProfileFromStorage returned: ${await deleteVoiceProfileFromStorage()}`,
          ),
      ),
    ],
  };
}
