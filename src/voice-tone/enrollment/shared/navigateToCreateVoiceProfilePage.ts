import { AccessibilityInfo } from 'react-native';

import { navigate } from '#core/navigation';
import { getState } from '#core/store';
import { isAndroid } from '#native';

import {
  hasPhoneMicrophonePermission,
  hasPhoneMicrophonePermissionDetermined,
} from '../../data/profile';
import { count } from './reports';

/** Whether the phone no longer asks the person for the microphone. */
async function isPhoneMicrophoneRefused(): Promise<boolean> {
  if (await hasPhoneMicrophonePermission()) return false;
  if (!isAndroid()) return hasPhoneMicrophonePermissionDetermined();
  return getState().verrinDomain?.phoneMicState.phoneMicPermission === 'never_ask_again';
}

/**
 * Continues to the page where a voice profile is created. If there are obstacles, their pages come
 * first.
 */
export async function navigateToCreateVoiceProfilePage(): Promise<void> {
  count('NavigateWithPhoneMicPermission');
  const [isRefused, isReaderOn] = await Promise.all([
    isPhoneMicrophoneRefused(),
    AccessibilityInfo.isScreenReaderEnabled(),
  ]);
  if (isRefused) navigate('MicrophoneAccessRequired');
  else navigate(isReaderOn ? 'VBMAccessibilityOnboardingPage' : 'CreateVoiceProfile');
}
