import { AccessibilityInfo } from 'react-native';

import { navigate } from '#core/navigation';
import { getState } from '#core/store';
import { isAndroid } from '#native';

import {
  hasPhoneMicrophonePermission,
  hasPhoneMicrophonePermissionDetermined,
} from '../../data/profile';
import { count } from './reports';

/** Whether the phone won't ask the person any more. */
async function isPhoneMicrophoneRefused(): Promise<boolean> {
  if (await hasPhoneMicrophonePermission()) return false;
  if (!isAndroid()) return hasPhoneMicrophonePermissionDetermined();
  return getState().verrinDomain?.phoneMicState.phoneMicPermission === 'never_ask_again';
}

/** Within the flow: goes on to where a voice profile is made. What stands against it comes first. */
export async function navigateToCreateVoiceProfilePage(): Promise<void> {
  count('NavigateWithPhoneMicPermission');
  const [isRefused, isReaderOn] = await Promise.all([
    isPhoneMicrophoneRefused(),
    AccessibilityInfo.isScreenReaderEnabled(),
  ]);
  if (isRefused) navigate('MicrophoneAccessRequired');
  else navigate(isReaderOn ? 'VBMAccessibilityOnboardingPage' : 'CreateVoiceProfile');
}
