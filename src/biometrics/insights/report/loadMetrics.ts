// How long a report takes to show, and how often it fails. The fitness plan's has no `domain`.

import { ClientNetworkError } from '#presentation/client';

import { insightsReportMetricsRecorder as metrics } from '../telemetry';

const LEAD_TIMERS = ['HighlightWidgetLoad', 'InsufficientDataWidgetLoad'] as const;
const PAGE_TIMERS = ['WeeklyReportPageLoad', ...['Sleep', 'Activity', undefined].map(pageMetricOf)];

/** The beginning of the names of a report's metrics. */
function pageMetricOf(domain?: string): string {
  return domain === 'Sleep' || domain === 'Activity'
    ? `WeeklyReport${domain}PageLoad`
    : 'FitnessPlanWeeklyReportPageLoad';
}

/**
 * Starts the wait for a report. The returned function cancels it, so that another page's sections
 * don't end it.
 */
export function startWaiting(domain?: string): () => void {
  const timers = [...LEAD_TIMERS, pageMetricOf(domain)];
  for (const timer of timers) metrics.startLatencyTimer(timer);
  return () => timers.forEach((timer) => metrics.clearLatencyStartEvent(timer));
}

/** Ends the wait for a report when its first section shows: a highlight, or the note. */
export function recordArrival(lead: (typeof LEAD_TIMERS)[number], domain?: string): void {
  for (const timer of [lead, ...PAGE_TIMERS])
    metrics.stopTimerAndRecordForegroundOnlyLatency(timer);
  for (const timer of LEAD_TIMERS) metrics.clearLatencyStartEvent(timer);
  metrics.recordCounter(`${pageMetricOf(domain)}Count`, 'Count');
}

export function recordLoad(milliseconds: number, domain?: string, error?: Error): void {
  const successes = error ? 0 : 1;
  metrics.recordDuration('GetWidgetsForSlot', 'ExecutionTime', milliseconds);
  metrics.recordCounter('GetWidgetsForSlot', 'SuccessRate', successes);
  metrics.recordCounter(`${pageMetricOf(domain)}SuccessRate`, 'Count', successes);
  if (domain) metrics.recordCounter('WeeklyReportPageLoadSuccessRate', 'Count', successes);
  if (!error) return;

  const isOffline = error instanceof ClientNetworkError;
  metrics.recordCounter(isOffline ? 'NoInternetConnection' : 'GenericFetchWidgetsError', 'Count');
  if (domain) metrics.recordCounter(`IWRFetch${domain}WidgetError`, 'Count');
}
