import { useEffect } from 'react';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';

import { usePageEvent, usePageHandle, useSystemBack } from '#core/navigation';
import { describeError, Log, sleep } from '#platform/utilities';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { rivuzeSpacing } from '#ui/tokens';

import {
  hasPhoneMicrophonePermission,
  requestPhoneMicrophonePermission,
} from '../../../data/profile';
import { OOBEPageContainer, ToneActivityIndicator, vbmTrackAnalytics } from '../../../parts';
import { VbmVoiceProfile } from '../../../pictures';
import { vbmL10n } from '../../../strings';
import {
  count,
  CreateVoiceProfileHeader,
  EnrollmentAccessoryBottomSheet,
  logEvent,
  navigateToEnrollmentOrigin,
  RivuzeVbmLegalNotice,
  SetUpLater,
} from '../../shared';
import { isStarting } from './startTable';
import { useStart } from './useStart';

const { getString } = vbmL10n;

/** How long the page shows before the phone's question covers it. */
const QUESTION_DELAY_MS = 100;

/** The permission for the phone's microphone. Without it, the enrollment can't continue. */
function useMicrophonePermission() {
  const page = usePageHandle();

  async function requestPermission() {
    await sleep(QUESTION_DELAY_MS);
    if (!page.isFocused() || (await hasPhoneMicrophonePermission())) return;
    if (await requestPhoneMicrophonePermission()) return;
    if (page.isFocused()) page.navigate('MicrophoneAccessRequired');
  }

  usePageEvent('didFocus', () => {
    requestPermission().catch((error: unknown) =>
      Log.error('CreateVoiceProfile', `Asking for the microphone: ${describeError(error)}`),
    );
  });
}

function BandCheck({
  visible,
  onTryAgain,
  onClose,
}: Record<'onTryAgain' | 'onClose', () => void> & { visible: boolean }) {
  function tryAgain() {
    count('AudioCapturePossibleFailureTryAgain');
    logEvent('vbm_enroll_audio_capture_possible_check_try_again');
    onTryAgain();
  }

  function setUpLater() {
    count('AudioCapturePossibleFailureSetUpLater');
    logEvent('vbm_enroll_audio_capture_possible_check_set_up_later');
    onClose();
    navigateToEnrollmentOrigin();
  }

  return (
    <EnrollmentAccessoryBottomSheet
      visible={visible}
      title={getString('enrollment_mic_trouble_title')}
      onTryAgainPress={tryAgain}
      onSetUpToneMapLaterPress={setUpLater}
      onClosePress={onClose}
    />
  );
}

/** The page where the person agrees to be heard, and begins the enrollment. */
export const CreateVoiceProfile = vbmTrackAnalytics('vbm_enrollment_start_page')(
  function CreateVoiceProfile() {
    const { state, send } = useStart();
    const isBusy = isStarting(state);
    useMicrophonePermission();
    useSystemBack(() => {});

    // Each try is announced, because all of them together can take half a minute.
    useEffect(() => {
      if (state.phase !== 'entering') return;
      AccessibilityInfo.announceForAccessibility(getString('enrollment_please_wait_accessibility'));
    }, [state.phase]);

    function setUpLater() {
      logEvent('vbm_enroll_phone_mic_err_set_up_later');
      count('EnrollmentSetUpLaterButtonPressedBeforeReadingPrompts');
      navigateToEnrollmentOrigin();
    }

    const startTitle = getString('vbm_enrollment_accessory_setup_success_cta');
    return (
      <OOBEPageContainer
        renderHeader={() => (
          <View testID="vbm-create-voice-profile-header">
            <CreateVoiceProfileHeader
              title={getString('enrollment_start_title')}
              description={getString('enrollment_start_description')}
            >
              <SetUpLater disabled={isBusy} onLeave={setUpLater} />
            </CreateVoiceProfileHeader>
          </View>
        )}
        renderFooter={() => (
          <>
            <RivuzeVbmLegalNotice disableLinks={isBusy} />
            <RivuzeButtonTextStandard
              title={startTitle}
              testID="startButton"
              accessibilityHint={getString(
                'enrollment_learn_voice_continue_button_accessibility_hint',
              )}
              disabled={isBusy}
              onPress={() => send('startPressed')}
            />
          </>
        )}
      >
        <View style={styles.middle}>
          <VbmVoiceProfile style={isBusy && styles.dimmed} />
          {isBusy && (
            <View
              accessible
              accessibilityLabel={getString('enrollment_please_wait_accessibility')}
              style={styles.spinner}
            >
              <ToneActivityIndicator />
            </View>
          )}
        </View>
        <BandCheck
          visible={state.isBandCheckOpen}
          onTryAgain={() => send('startPressed')}
          onClose={() => send('bandCheckClosed')}
        />
      </OOBEPageContainer>
    );
  },
);

const styles = StyleSheet.create({
  middle: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: rivuzeSpacing.base,
  },
  dimmed: { opacity: 0.1 },
  spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
