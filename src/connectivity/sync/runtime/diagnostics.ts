/** By method, then by metric. */
export type MetricValues = Readonly<Record<string, Readonly<Record<string, number>>>>;

export interface LogEntry {
  level: 'debug' | 'info' | 'warn' | 'error';
  tag: string;
  message: string;
}

/** What a pure reducer wants recorded. */
export interface SyncMetrics {
  counters?: MetricValues;
  /** In milliseconds. */
  timers?: MetricValues;
  logs?: readonly LogEntry[];
}

export interface StateUpdateSummary {
  type: 'StateUpdateSummary';
  message: { type: string };
  allMetrics: SyncMetrics;
}

export type DiagnosticEvent =
  | { type: 'MetricDiagnostic'; metrics: SyncMetrics }
  | StateUpdateSummary;

export type DiagnosticChannel = (event: DiagnosticEvent) => void;

interface DiagnosticHandlers {
  onMetrics?: (metrics: SyncMetrics) => void;
  onSummary?: (summary: StateUpdateSummary) => void;
}

/** An event without a handler is ignored. */
export function createDiagnosticChannel({
  onMetrics,
  onSummary,
}: DiagnosticHandlers): DiagnosticChannel {
  return (event) => {
    if (event.type === 'MetricDiagnostic') onMetrics?.(event.metrics);
    if (event.type === 'StateUpdateSummary') onSummary?.(event);
  };
}

export function listMetricValues(values: MetricValues = {}) {
  return Object.entries(values).flatMap(([method, metrics]) =>
    Object.entries(metrics).map(([metric, value]) => ({ method, metric, value })),
  );
}
