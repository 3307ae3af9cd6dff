import { navigateByName } from '#core/navigation';

import { insightsReportMetricsRecorder as metrics } from '../telemetry';
import type { PressAction } from './InsightWidget';

export function handleOnPressAction(action?: PressAction | null): void {
  if (!action?.navigateToPage) return;
  navigateByName(action.navigateToPage, action.navigateOptions ?? undefined);

  if (action.navigateToPage !== 'InsightsWeeklyReportPage') return;
  for (const timer of ['FeedIngress', 'ReportHeaderLoad', 'WeeklyReportPageLoad']) {
    metrics.startLatencyTimer(timer);
  }
}
