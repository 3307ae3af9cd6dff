import { dispatch, getState } from '#core/store';
import { isAndroid } from '#native';

import { vbmDomainLogEvent } from '../../features';
import { verrinDomainActionCreators } from '../../store';
import { createPhonePermission } from '../createPhonePermission';

/** The permission to use the phone's microphone. */
export const phoneMicrophonePermission = createPhonePermission('microphone', (answer) =>
  dispatch(verrinDomainActionCreators.setPhoneMicPermission(answer)),
);

export const hasPhoneMicrophonePermission = async (): Promise<boolean> =>
  (await phoneMicrophonePermission.hasPermission()) === 'granted';

/** Asks for the permission if that is still possible, and answers whether it is granted. */
export async function requestPhoneMicrophonePermission(): Promise<boolean> {
  const isGranted = await phoneMicrophonePermission.promptForPermission();
  void vbmDomainLogEvent({
    name: 'system_permission_microphone_allow',
    attributes: { setting_enabled: isGranted ? '1' : '0' },
    metrics: {},
  });
  return isGranted;
}

/**
 * Whether the person has ever answered the permission. On Android this is only known for the
 * present run.
 */
export async function hasPhoneMicrophonePermissionDetermined(): Promise<boolean> {
  const answer = await phoneMicrophonePermission.hasPermission();
  // On iOS, "denied" means that the phone can still ask.
  if (!isAndroid()) return answer !== 'denied';
  return (getState().verrinDomain?.phoneMicState.phoneMicPermission ?? null) !== null;
}
