import { useEffect, useEffectEvent } from 'react';
import { AccessibilityInfo } from 'react-native';

import { usePageHandle } from '#core/navigation';
import { describeError, Log, useAppState } from '#platform/utilities';

import { hasPhoneMicrophonePermission, phoneMicrophonePermission } from '../../data/profile';
import { vbmTrackAnalytics } from '../../parts';
import { MicrophoneAccess, navigateToEnrollmentOrigin } from '../shared';

const logFailure = (error: unknown) => Log.error('MicrophoneAccessRequired', describeError(error));

/**
 * Asks for the microphone, and continues by itself once the person has allowed it in the phone's
 * settings.
 */
export const MicrophoneAccessRequired = vbmTrackAnalytics('vbm_enrollment_phone_mic_error_page')(
  function MicrophoneAccessRequired() {
    const page = usePageHandle();
    const isActive = useAppState() === 'active';

    const goOnIfAllowed = useEffectEvent(async () => {
      if (!(await hasPhoneMicrophonePermission())) return;
      const isReaderOn = await AccessibilityInfo.isScreenReaderEnabled();
      if (!page.isFocused()) return;
      page.popTo(isReaderOn ? 'VBMAccessibilityOnboardingPage' : 'CreateVoiceProfile');
    });

    useEffect(() => {
      if (isActive) goOnIfAllowed().catch(logFailure);
    }, [isActive]);

    return (
      <MicrophoneAccess
        goToSettings={() => void phoneMicrophonePermission.goToSettingsPage()}
        onSetUpLater={navigateToEnrollmentOrigin}
      />
    );
  },
);
