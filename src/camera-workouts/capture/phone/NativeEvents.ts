/*
 * Turns events of the phone and its camera into store updates, log lines, metrics and analytics.
 * Each follow function subscribes to one group of events and returns the functions that end those
 * subscriptions. subscribeToEvents gathers them in one list, and dispose calls each entry and
 * empties the list. Calls and sounds meet in the store's eventsState, where an audio interrupt may
 * be held back because of callState. Only a failed initialization of the camera reaches onError;
 * the other events are just recorded.
 */
import {
  ComponentTag,
  MediaPlaybackErrorCodes,
  type FatalErrorHandler,
} from '#camera-workouts/base';
import { aiwActionCreators, getAiwState } from '#camera-workouts/slice';
import type { AudioInterruptsState, CallState } from '#camera-workouts/vocabulary';
import { dispatch } from '#core/store';
import { aiwNativeEvents, cameraNativeEvents } from '#native';

import type { Reports } from '../reports';

/** Updates the store for calls, alarms, headphones and events of the camera. */
export interface NativeEvents {
  onSessionStarted(): void;
  subscribeToEvents(onError: FatalErrorHandler['onError']): void;
  dispose(): void;
}

/**
 * Read when an event arrives, not when the subscription begins, so a report carries the stage of
 * that moment.
 */
const getStage = () => getAiwState().experienceState.experienceStage;

const setCall = (callState: CallState) => dispatch(aiwActionCreators.setCallState(callState));
const setAudio = (audioInterrupt: AudioInterruptsState) =>
  dispatch(aiwActionCreators.setAudioInterruptState(audioInterrupt));

/** Sets the audio interrupt. While the phone rings, only the call counts. */
function setAudioUnlessRinging(audioInterrupt: AudioInterruptsState) {
  // A sound that is reported after the phone has begun to ring is dropped here. One that was
  // reported before the ringing is already in the store, and is cleared when the call disconnects.
  if (getAiwState().eventsState.callState !== 'CallIncoming') setAudio(audioInterrupt);
}

const followCalls = () => [
  aiwNativeEvents.callConnected(() => setCall('CallConnected')),
  aiwNativeEvents.callDisconnected(() => {
    setCall('CallDisconnected');
    // Other sounds have stopped during the call, but this wasn't reported.
    setAudio('NoAudioInterrupt');
  }),
  aiwNativeEvents.callDialing(() => setCall('CallDialing')),
  aiwNativeEvents.callIncoming(() => setCall('CallIncoming')),
];

export function createNativeEvents({
  logger,
  metrics,
  analyticsEventLogger: analytics,
}: Reports): NativeEvents {
  const log = logger.withTag(ComponentTag.NativeEvents);
  let subscriptions: (() => void)[] = [];

  const followAudio = () => [
    aiwNativeEvents.audioInterruptStarted(() => setAudioUnlessRinging('AudioInterruptInProgress')),
    aiwNativeEvents.audioInterruptEnded(() => setAudioUnlessRinging('AudioInterruptEnded')),
    aiwNativeEvents.oldAudioDeviceDisconnected(() => {
      // Both states are dispatched within one event, so a subscriber to the store sees an
      // interrupt that begins and ends at once. This goes past the check for a ringing phone.
      setAudio('AudioInterruptInProgress');
      setAudio('AudioInterruptEnded');
    }),
    aiwNativeEvents.mediaServiceReset(() => {
      log.error('Received iOS media service reset event');
      const { IOS_MEDIA_SERVICE_RESET } = MediaPlaybackErrorCodes;
      analytics.logMediaPlaybackError(getStage(), '', '', 'MEDIA_SERVICE', IOS_MEDIA_SERVICE_RESET);
    }),
  ];

  const followCamera = (onError: FatalErrorHandler['onError']) => [
    cameraNativeEvents.cameraSimuVideoFinishedReading(({ videoPath, iteration }) =>
      log.info(`Video finished simulating ${videoPath}, iteration: ${iteration}`),
    ),
    cameraNativeEvents.cameraModuleInitialized(() => {
      log.info('Camera initialization was successful');
      metrics.client.recordSuccess('CameraInitialization');
    }),
    cameraNativeEvents.cameraModuleInitializationError(({ message }) => {
      log.error(`Camera initialization error: ${message}`);
      metrics.client.recordFailure('CameraInitialization');
      onError(getStage(), 'CAMERA_INITIALIZATION', undefined, message);
    }),
  ];

  /** These events explain slow pictures, and workouts that are mirrored to another screen. */
  const followPhone = () => [
    aiwNativeEvents.thermalStateChanged(({ state }) => log.info(`Thermal state: ${state}`)),
    aiwNativeEvents.displaysChanged(({ externalDisplays }) =>
      analytics.logInteraction(
        getStage(),
        'externalDisplays',
        'externalDisplays',
        'CHANGE',
        String(externalDisplays),
      ),
    ),
  ];

  function removeAllSubscriptions() {
    log.info('Removing all subscriptions');
    // The list is emptied after its entries have run, so a second dispose finds nothing to end and
    // only logs.
    for (const end of subscriptions) end();
    subscriptions = [];
  }

  return {
    onSessionStarted: () => log.info('A session has started'),
    subscribeToEvents(onError) {
      // Entries are added to the list, not replaced. Subscribe once before each dispose, or each
      // event would be handled twice.
      subscriptions.push(
        ...followAudio(),
        ...followCalls(),
        ...followCamera(onError),
        ...followPhone(),
      );
    },
    dispose() {
      log.info('Disposing NativeEvents');
      removeAllSubscriptions();
    },
  };
}
