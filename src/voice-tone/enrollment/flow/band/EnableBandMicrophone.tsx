import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { hasUserSkippedStoredAccessoryPairing } from '#connectivity/accessory';
import { usePageHandle, type PageHandle } from '#core/navigation';
import { VideoOrPicture } from '#onboarding/frame';
import { useUserProfileData } from '#platform/persons';
import { buildSettings, createLogger, ONE_SECOND_MS } from '#platform/utilities';
import { useSafeWindowDimensions } from '#ui/base';
import { type OOBEVideo, WristPicture } from '#ui/devices';
import { successAnimation as SuccessAnimation } from '#ui/icons';
import { RivuzeBulletPointList, RivuzeNumberedList } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { vbmLatencyMetricsRecorder } from '../../../features';
import {
  OOBEPageContainer,
  VbmOobeHeader,
  type VbmOobeHeaderHandle,
  vbmTrackAnalytics,
} from '../../../parts';
import { vbmL10n } from '../../../strings';
import {
  count,
  logEvent,
  navigateToCreateVoiceProfilePage,
  navigateToEnrollmentOrigin,
  SetUpLater,
  TroubleSheet,
  usePageMachine,
} from '../../shared';
import { askBand } from './askBand';
import {
  BAND_WAIT_STATE,
  bandWaitTable,
  createTimersOf,
  type BandWaitEffect,
  type BandWaitEvent,
  type BandWaitState,
} from './bandWaitTable';

const { getString } = vbmL10n;
const log = createLogger('EnableBandMicrophone');

const LATENCY = 'bandMicrophoneEnabledDetection';

const TROUBLES = {
  MIC_OFF: {
    title: getString('enrollment_mic_trouble_title'),
    hints: [
      getString('enrollment_mic_trouble_hint1'),
      getString('enrollment_mic_trouble_hint2'),
      getString('enrollment_mic_trouble_hint3'),
    ],
    event: 'tone_enroll_band_mic_off_error',
    counter: 'EnableBandMicrophoneMicrophoneOffError',
  },
  BAND_NOT_CONNECTED: {
    title: getString('enrollment_connectivity_title'),
    hints: [
      getString('enrollment_connectivity_hint1'),
      getString('enrollment_connectivity_hint2'),
      getString('enrollment_connectivity_hint3'),
    ],
    event: 'tone_enroll_band_connect_error',
    counter: 'EnableBandMicrophoneConnectivityError',
  },
};

const film = (wrist: 'Left' | 'Right'): OOBEVideo => ({
  get key() {
    return buildSettings.get(`mediaMetadataAssetVbmEnrollmentMic${wrist}`);
  },
  width: 256,
  height: 265,
});

const FILMS = { Left: film('Left'), Right: film('Right') };

function reportTrouble({ trouble, hasMultipleAttempts }: BandWaitState) {
  if (!trouble) return;
  log.error(
    `Timeout triggered while polling accessory - error type is ${trouble}. Showing error modal...`,
  );
  logEvent('vbm_enroll_band_mic_error_popup', {
    errorType: trouble,
    hasMultipleAttempts: String(hasMultipleAttempts),
  });
  logEvent(TROUBLES[trouble].event);
  count(TROUBLES[trouble].counter);
}

const createParts = (page: PageHandle) => ({
  log,
  initial: BAND_WAIT_STATE,
  table: bandWaitTable,
  timersOf: createTimersOf(3 * ONE_SECOND_MS),
  effects: {
    startTimer() {
      vbmLatencyMetricsRecorder.clearLatencyStartEvent(LATENCY);
      vbmLatencyMetricsRecorder.startLatencyTimer(LATENCY);
    },
    ask: async (): Promise<BandWaitEvent> =>
      (await hasUserSkippedStoredAccessoryPairing()) ? 'notNeeded' : askBand('UserMuted', log),
    reportReady() {
      log.info('Microphone is enabled, navigating to next page...');
      vbmLatencyMetricsRecorder.stopTimerAndRecordLatency(LATENCY);
    },
    reportTrouble,
    async goOn() {
      const isDeletingSound = (await askBand('AudioDeletionInProgress', log)) === 'bandBusy';
      if (!page.isFocused()) return;
      if (isDeletingSound) page.navigate('BandGettingReadyPage');
      else await navigateToCreateVoiceProfilePage();
    },
  } satisfies Record<BandWaitEffect, unknown>,
});

function Guidance({ isOn }: { isOn: boolean }) {
  const { width } = useSafeWindowDimensions();
  const wrist = useUserProfileData().userProfile.rosselWrist === 'Right' ? 'Right' : 'Left';

  if (isOn) {
    return (
      <View style={styles.middle}>
        <SuccessAnimation
          width={width / 2}
          height={width / 2}
          accessibilityLabel={getString('enrollment_microphone_on')}
        />
      </View>
    );
  }
  return (
    <View style={styles.middle}>
      <VideoOrPicture
        video={FILMS[wrist]}
        metricName="vbmEnrollmentMicrophone"
        picture={<WristPicture wrist={wrist} model="rossel" width={width / 2} />}
      />
    </View>
  );
}

/** Waits until the band's microphone is on. Only its owner can turn it on. */
export const EnableBandMicrophone = vbmTrackAnalytics('vbm_oobe_band_mic_check_page')(
  function EnableBandMicrophoneView() {
    const page = usePageHandle();
    const { state, send } = usePageMachine<BandWaitState, BandWaitEvent, BandWaitEffect>(() =>
      createParts(page),
    );
    const header = useRef<VbmOobeHeaderHandle>(null);
    const hadTrouble = useRef(false);
    const { title, hints } = TROUBLES[state.trouble ?? 'MIC_OFF'];
    const isOn = state.phase === 'ready' || state.phase === 'done';

    useEffect(() => {
      if (hadTrouble.current && !state.trouble) header.current?.focusAccessibilityHeader();
      hadTrouble.current = state.trouble !== null;
    }, [state.trouble]);

    return (
      <OOBEPageContainer
        renderHeader={() => (
          <VbmOobeHeader
            ref={header}
            title={getString('enrollment_enable_microphone_title')}
            description={getString('enrollment_enable_microphone_description')}
          />
        )}
        renderFooter={() => (
          <View style={styles.later}>
            <SetUpLater />
          </View>
        )}
      >
        <RivuzeText aria-live="polite" style={styles.status}>
          {isOn
            ? getString('enrollment_microphone_on')
            : `${getString('enrollment_waiting_microphone')}...`}
        </RivuzeText>
        <Guidance isOn={isOn} />
        <TroubleSheet
          visible={state.trouble !== null}
          title={title}
          actionTestID="tryAgainButton"
          onAction={() => send('retryPressed')}
          onSetUpLater={navigateToEnrollmentOrigin}
        >
          {state.trouble === 'BAND_NOT_CONNECTED' ? (
            <RivuzeNumberedList texts={hints} />
          ) : (
            <RivuzeBulletPointList size="base" texts={hints} />
          )}
        </TroubleSheet>
      </OOBEPageContainer>
    );
  },
);

const styles = StyleSheet.create({
  status: {
    ...rivuzeFontsV2.capsMedium,
    fontFamily: fontsV2.orlen.bold,
    marginBottom: rivuzeSpacing.base,
    color: rivuzeColorsV2.brandText,
  },
  later: { alignItems: 'center', paddingTop: rivuzeSpacing.base },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
