// The band streams while somebody listens and the application is in front. That costs its battery,
// so it gives up after a minute unless it is asked again.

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
  /** When it reached the phone. */
  date: Date;
}

type Origin = 'Listener' | 'KeepAlive' | 'Foregrounding' | 'SessionEvent' | 'StopLiveFitnessEvent';

interface Registration {
  category: LiveHeartRateSample['type'];
  listener: (sample: LiveHeartRateSample) => void;
}

/** A span in which the stream is wanted, whether or not the band is there to send it. */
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

/** A failure needs no retry of its own: the next keep-alive is one. */
async function askBandToStart(origin: Origin) {
  try {
    const band = await getConnectedAccessory();
    // The session may have ended during that question.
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
    // A new session may have begun during that question.
    if (band && !session) await stopOnBand(band, CATEGORIES);
  } catch (error) {
    log.warn(`Live fitness data is left to run out: ${describeError(error)}`);
  }
}

function beginSession(): Session {
  // A stop that came while nobody listened is not what this session recovers from.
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

/** A sample each second while the band is connected and worn, until the result is called. */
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
