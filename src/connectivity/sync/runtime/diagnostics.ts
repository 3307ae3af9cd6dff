/** Values by method, and then by metric. */
export type MetricValues = Readonly<Record<string, Readonly<Record<string, number>>>>;

export interface LogEntry {
  level: 'debug' | 'info' | 'warn' | 'error';
  tag: string;
  message: string;
}

/** The metrics that a reducer wants to be recorded, as it can't do that itself. */
export interface SyncMetrics {
  counters?: MetricValues;
  /** Times in milliseconds. */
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

/** Creates a channel that passes events to their handlers. Events without one are ignored. */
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
