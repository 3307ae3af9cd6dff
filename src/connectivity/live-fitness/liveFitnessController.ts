// The band streams while somebody listens and the application is in the foreground. As that uses
// its battery, it stops after a minute unless it's asked again.

import { getConnectedAccessory } from '#connectivity/accessory';
import { Connectivity, onAppStateChange, type LiveFitnessCategory } from '#native';
import { describeError, isAppActive, monotonicNow } from '#platform/utilities';

import { LiveFitnessDataMetrics } from './LiveFitnessDataMetrics';
import { log } from './log';

const KEEP_ALIVE_MS = 30_000;
const CATEGORIES: LiveFitnessCategory[] = ['heartRate'];

export interface LiveHeartRateSample {
  type: 'heartRate';
  bpm: number;
  /** When the sample reached the phone. */
  date: Date;
}

type Origin = 'Listener' | 'KeepAlive' | 'Foregrounding' | 'SessionEvent' | 'StopLiveFitnessEvent';

interface Registration {
  category: LiveHeartRateSample['type'];
  listener: (sample: LiveHeartRateSample) => void;
}

/** A period in which somebody wants the stream, even if the band isn't there to send it. */
interface Session {
  startedAt: number;
  offWristCount: number;
  keepAlive: ReturnType<typeof setInterval>;
}

let registrations: Registration[] = [];
let session: Session | undefined;
let stopWatchingAppState: (() => void) | undefined;

const startOnBand = LiveFitnessDataMetrics.successRateFunctionAsync('startFitnessData')(
  async (...args: Parameters<typeof Connectivity.startLiveFitnessData>) =>
    Connectivity.startLiveFitnessData(...args),
);

const stopOnBand = LiveFitnessDataMetrics.successRateFunctionAsync('stopLiveFitnessData')(
  async (...args: Parameters<typeof Connectivity.stopLiveFitnessData>) =>
    Connectivity.stopLiveFitnessData(...args),
);

/** Asks the band to stream. A failure isn't repeated here, as the next keep-alive asks again. */
async function askBandToStart(origin: Origin) {
  try {
    const band = await getConnectedAccessory();
    // The session may have ended while the band was looked up.
    if (!band || !session) return;

    log.info(`Starting live fitness data from ${origin}.`);
    if (origin === 'KeepAlive') LiveFitnessDataMetrics.recordCounter('keepAlive', 'Count');
    await startOnBand(band, CATEGORIES);
    LiveFitnessDataMetrics.recordStart();
  } catch (error) {
    log.warn(`Live fitness data didn't start from ${origin}: ${describeError(error)}`);
  }
}

async function askBandToStop() {
  try {
    const band = await getConnectedAccessory();
    // A new session may have begun while the band was looked up.
    if (band && !session) await stopOnBand(band, CATEGORIES);
  } catch (error) {
    log.warn(`Live fitness data is left to run out: ${describeError(error)}`);
  }
}

function beginSession(): Session {
  // This resets an earlier stop, from which this session doesn't have to recover.
  LiveFitnessDataMetrics.recordStop();
  return {
    startedAt: monotonicNow(),
    offWristCount: 0,
    keepAlive: setInterval(() => void askBandToStart('KeepAlive'), KEEP_ALIVE_MS),
  };
}

export function startLiveFitnessDataWithActiveListeners(origin: Origin): void {
  if (registrations.length === 0 || !isAppActive()) return;

  session ??= beginSession();
  void askBandToStart(origin);
}

function stopLiveFitnessDataWithActiveListeners(): void {
  if (!session) return;

  const { startedAt, offWristCount, keepAlive } = session;
  session = undefined;
  clearInterval(keepAlive);
  void askBandToStop();

  const { recordStop, recordCounter, recordDuration } = LiveFitnessDataMetrics;
  recordStop();
  recordCounter('sessionEndOffWristCount', 'Count', offWristCount);
  recordDuration('sessionEndDuration', 'Duration', monotonicNow() - startedAt);
}

function openStream() {
  stopWatchingAppState = onAppStateChange((state) => {
    if (state === 'active') startLiveFitnessDataWithActiveListeners('Foregrounding');
    else stopLiveFitnessDataWithActiveListeners();
  });
  startLiveFitnessDataWithActiveListeners('Listener');
}

function closeStream() {
  stopWatchingAppState?.();
  stopWatchingAppState = undefined;
  stopLiveFitnessDataWithActiveListeners();
}

/**
 * Calls the listener with a sample each second while the band is connected and worn, until the
 * returned function is called.
 */
export function addLiveFitnessDataListener(
  category: Registration['category'],
  listener: Registration['listener'],
): () => void {
  const registration = { category, listener };
  registrations = [...registrations, registration];
  if (registrations.length === 1) openStream();

  return () => {
    registrations = registrations.filter((other) => other !== registration);
    if (registrations.length === 0) closeStream();
  };
}

export function dispatchLiveFitnessData(sample: LiveHeartRateSample): void {
  for (const { category, listener } of registrations) {
    try {
      if (category === sample.type) listener(sample);
    } catch (error) {
      log.error(`A listener of ${category} failed: ${describeError(error)}`);
    }
  }
}

export function incrementLiveFitnessDataOffWristCount(): void {
  if (session) session.offWristCount += 1;
}
