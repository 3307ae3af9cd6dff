import {
  commonAccessorySetAudioCaptureOngoing,
  commonAccessorySetAudioCapturePossible,
  commonAccessorySetMicStatus,
  dispatch,
} from '#core/store';
import { addConnectivityEventListener, type ConnectivityEvent } from '#native';
import { createLogger, describeError } from '#platform/utilities';

import { addAccessoryStorageObserver, isStoredAccessory } from './stored/storedAccessory';

const TAG = 'MicrophoneStatus';
const log = createLogger(TAG);

const UserMutedBit = 1;
const OffWristBit = 8;
const UserSleepingBit = 16;

const REASON_BITS = {
  UserMuted: UserMutedBit,
  OffWrist: OffWristBit,
  UserSleeping: UserSleepingBit,
};

/**
 * Whether audio can be captured. The band reports a mask with one bit for each reason against it.
 */
export function isAudioCapturePossible(mask: number): boolean {
  return mask === 0;
}

export function isAudioCaptureNotPossibleBecauseOfReason(
  reason: keyof typeof REASON_BITS,
  mask: number,
): boolean {
  return (mask & REASON_BITS[reason]) !== 0;
}

type MicrophoneEvent = Extract<ConnectivityEvent, { payloadType: `Microphone${string}` }>;

function isMicrophoneEvent(event: ConnectivityEvent): event is MicrophoneEvent {
  return event.payloadType.startsWith('Microphone');
}

async function micStatusListener({ accessory, payloadType, payloadValue: value }: MicrophoneEvent) {
  if (!(await isStoredAccessory(accessory, TAG))) return;

  switch (payloadType) {
    case 'MicrophoneAudioCapturePossibleStateEvent':
      log.info(
        `Received mic audioCapturePossible state event of value ${value}, setting Statum status.`,
      );
      return dispatch(commonAccessorySetAudioCapturePossible(value));

    case 'MicrophoneAudioCaptureOngoingStateEvent':
      log.info(
        `Received mic audioCaptureOngoing state event of value ${value}, setting Statum status.`,
      );
      return dispatch(commonAccessorySetAudioCaptureOngoing(value));

    case 'MicrophoneStateEvent': {
      const status = isAudioCaptureNotPossibleBecauseOfReason('UserMuted', value) ? 'Off' : 'On';
      log.info(
        `Received mic state event of value ${value}, setting Statum mic status to ${status.toLowerCase()}`,
      );
      return dispatch(commonAccessorySetMicStatus(status));
    }
  }
}

/**
 * Keeps the store up to date with the stored band's microphone, until the returned function is
 * called.
 */
export function listenToMicStatus(): () => void {
  // A new band reports when it connects, and is only stored after that. So its reports are repeated.
  const latest = new Map<MicrophoneEvent['payloadType'], MicrophoneEvent>();

  function take(event: MicrophoneEvent) {
    micStatusListener(event).catch((error: unknown) =>
      log.error(`Dropped a ${event.payloadType}: ${describeError(error)}`),
    );
  }

  const stopListening = addConnectivityEventListener((event) => {
    // This comes first, as otherwise each live sample would read the phone's storage.
    if (!isMicrophoneEvent(event)) return;
    latest.set(event.payloadType, event);
    take(event);
  });
  const stopObserving = addAccessoryStorageObserver({
    onAccessoryStored: () => latest.forEach(take),
    onAccessoryRemoved: () => latest.clear(),
  });

  return () => {
    stopListening();
    stopObserving();
  };
}
