import { vbmLatencyMetricsRecorder as recorder } from '../../features';

let spans = 0;

/**
 * Times a span, and the same again for one that is spent wholly in the foreground. Several of a
 * name run beside each other, so each has timers of its own.
 */
export function startTimers(name: string) {
  spans += 1;
  const key = String(spans);
  const inForeground = `${name}ForegroundOnly`;
  recorder.startLatencyTimer(name, key);
  recorder.startLatencyTimer(inForeground, key);

  function drop() {
    recorder.clearLatencyStartEvent(name, key);
    recorder.clearLatencyStartEvent(inForeground, key);
  }
  return {
    drop,
    record() {
      recorder.stopTimerAndRecordLatency(name, false, key);
      recorder.stopTimerAndRecordForegroundOnlyLatency(inForeground, false, key);
      drop();
    },
  };
}
