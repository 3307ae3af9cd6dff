import { createMetrics } from '#platform/metrics';

const recorder = createMetrics({
  serviceName: 'LiveFitnessData',
  metrics: {
    startFitnessData: ['SuccessRate'],
    stopLiveFitnessData: ['SuccessRate'],
    keepAlive: ['Count'],
    capabilities: ['SupportRate'],
    supportsLiveFitness: ['SuccessRate'],
    restartAfterStop: ['Latency'],
    receivedStopInBackground: ['Count'],
    fitnessDataAfterStop: ['Latency'],
    sessionEndOffWristCount: ['Count'],
    sessionEndDuration: ['Duration'],
  },
});

/** Times from a stop by the band itself to the next start, and to the next sample. */
const LATENCIES = ['restartAfterStop', 'fitnessDataAfterStop'] as const;
type Latency = (typeof LATENCIES)[number];

const pending = new Set<Latency>();

function recordIfPending(latency: Latency) {
  if (pending.delete(latency)) recorder.stopTimerAndRecordForegroundOnlyLatency(latency);
}

function clearLatencies() {
  pending.clear();
  for (const latency of LATENCIES) recorder.clearLatencyStartEvent(latency);
}

export const LiveFitnessDataMetrics = {
  ...recorder,

  receivedStop(isInForeground: boolean): void {
    if (!isInForeground) return recorder.recordCounter('receivedStopInBackground', 'Count');

    clearLatencies();
    for (const latency of LATENCIES) {
      pending.add(latency);
      recorder.startLatencyTimer(latency);
    }
  },
  recordStop: clearLatencies,
  recordStart: () => recordIfPending('restartAfterStop'),
  receivedFitnessData: () => recordIfPending('fitnessDataAfterStop'),
};
