import { DataPipelineDiagnostics } from '#native';
import { Log } from '#platform/utilities';

import {
  createDiagnosticChannel,
  listMetricValues,
  type DiagnosticChannel,
  type StateUpdateSummary,
  type SyncMetrics,
} from '../runtime/diagnostics';
import { uiSyncMetrics } from './uiSyncMetrics';

function onMetrics({ counters, timers, logs = [] }: SyncMetrics) {
  for (const { method, metric, value } of listMetricValues(counters)) {
    uiSyncMetrics.recordCounter(method, metric, value);
  }
  for (const { method, metric, value } of listMetricValues(timers)) {
    uiSyncMetrics.recordDuration(method, metric, value);
  }
  for (const { level, tag, message } of logs) Log[level](tag, message);
}

function withMaps(_key: string, value: unknown): unknown {
  return value instanceof Map ? Object.fromEntries(value) : value;
}

function onSummary(summary: StateUpdateSummary) {
  const { counters, timers, logs = [] } = summary.allMetrics;
  const values = [...listMetricValues(timers), ...listMetricValues(counters)];

  // This isn't awaited, as the event log is for developers: a sync must neither wait for it nor
  // fail with it.
  DataPipelineDiagnostics.logEvents([
    {
      eventType: 'UISyncEvent',
      result: `success.${summary.message.type}`,
      durationMs: timers?.Sync?.Time ?? 0,
      metadata: Object.fromEntries(
        values.map(({ method, metric, value }) => [`${method}.${metric}`, value]),
      ),
      epochTime: Date.now(),
      messages: [
        ...logs.map(({ level, tag, message }) => `[${level}] ${tag}: ${message}`),
        JSON.stringify(summary, withMaps, 1),
      ],
    },
  ]).catch(() => {});
}

export function syncDiagnosticChannel(): DiagnosticChannel {
  return createDiagnosticChannel({ onMetrics, onSummary });
}
