import { vbmLatencyMetricsRecorder as recorder } from '../../features';

let spans = 0;

/**
 * Starts two timers for a span: one for its whole duration, and one that only counts if it stays in
 * the foreground. Spans of the same name can overlap, so each has its own timers.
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
