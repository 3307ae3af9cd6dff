import type { DeviceInformation } from '#native';
import { describeError, isAppActive } from '#platform/utilities';

import {
  dispatchLiveFitnessData,
  incrementLiveFitnessDataOffWristCount,
  startLiveFitnessDataWithActiveListeners,
} from './liveFitnessController';
import { LiveFitnessDataMetrics } from './LiveFitnessDataMetrics';
import { log } from './log';
import { SayraBiometricData } from './SayraBiometricData';

let lastPresence: string | null = null;
let wasConnected = true;

function readBeatsPerMinute(payload: string): number | undefined {
  try {
    const { samples } = SayraBiometricData.deserializeBiometricDataPoints(payload);
    const readings = samples.map((sample) => sample.biometricDataPoint?.heartRateV1);
    return readings.find(Boolean)?.beatsPerMinute ?? undefined;
  } catch (error) {
    log.error(`Error deserializing bpm: ${describeError(error)}`);
    return undefined;
  }
}

/** Passes the payload's first heart rate to the listeners, if it has one. */
export function processLiveFitnessData(payload: string): void {
  const bpm = readBeatsPerMinute(payload);
  if (bpm === undefined) return;

  LiveFitnessDataMetrics.receivedFitnessData();
  dispatchLiveFitnessData({ type: 'heartRate', bpm, date: new Date() });
}

/** The band has ended the stream by itself. It's started again, except in the background. */
export function processStopLiveFitnessData(): void {
  LiveFitnessDataMetrics.receivedStop(isAppActive());
  startLiveFitnessDataWithActiveListeners('StopLiveFitnessEvent');
}

/** Starts the stream again after each change of the connection, as it ends with that. */
export function processLiveHeartRateSessionEvent(sessionEvent: string): void {
  const isConnected = sessionEvent === 'Connected';
  if (isConnected === wasConnected) return;

  wasConnected = isConnected;
  startLiveFitnessDataWithActiveListeners('SessionEvent');
}

/** Counts how often the band leaves the wrist. */
export function processLiveFitnessDeviceInfo({ devicePresence }: DeviceInformation): void {
  if (devicePresence === lastPresence) return;

  log.info(`Wrist Presence update from ${lastPresence} to ${devicePresence}`);
  if (lastPresence === 'ACTIVE') {
    log.info('Off wrist presence detected.');
    incrementLiveFitnessDataOffWristCount();
  }
  lastPresence = devicePresence;
}
