import { dispatch, getState } from '#core/store';
import { isAndroid } from '#native';

import { vbmDomainLogEvent } from '../../features';
import { verrinDomainActionCreators } from '../../store';
import { createPhonePermission } from '../createPhonePermission';

/** Leave to use the phone's microphone. */
export const phoneMicrophonePermission = createPhonePermission('microphone', (answer) =>
  dispatch(verrinDomainActionCreators.setPhoneMicPermission(answer)),
);

export const hasPhoneMicrophonePermission = async (): Promise<boolean> =>
  (await phoneMicrophonePermission.hasPermission()) === 'granted';

/** Asks the person where that is still open, and answers whether it is granted. */
export async function requestPhoneMicrophonePermission(): Promise<boolean> {
  const isGranted = await phoneMicrophonePermission.promptForPermission();
  void vbmDomainLogEvent({
    name: 'system_permission_microphone_allow',
    attributes: { setting_enabled: isGranted ? '1' : '0' },
    metrics: {},
  });
  return isGranted;
}

/** Whether the person has ever answered. Android only tells what it was told in this run. */
export async function hasPhoneMicrophonePermissionDetermined(): Promise<boolean> {
  const answer = await phoneMicrophonePermission.hasPermission();
  // There, "denied" means that the phone still asks.
  if (!isAndroid()) return answer !== 'denied';
  return (getState().verrinDomain?.phoneMicState.phoneMicPermission ?? null) !== null;
}
