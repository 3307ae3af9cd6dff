import { navigateTopLevel } from '#core/navigation';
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

/** Goes on to where a voice profile is made. What stands against it comes first. */
export async function navigateToCreateVoiceProfilePage(isScreenReaderOn: boolean): Promise<void> {
  count('NavigateWithPhoneMicPermission');
  const page = isScreenReaderOn ? 'VBMAccessibilityOnboardingPage' : 'CreateVoiceProfile';
  navigateTopLevel(
    'VbmOobe',
    (await isPhoneMicrophoneRefused()) ? 'MicrophoneAccessRequired' : page,
  );
}
