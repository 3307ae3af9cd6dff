import type { AnalyticsEventLogger, BaseServices, MetricClients } from '#camera-workouts/base';

/** The logs, metrics and analytics that this folder uses. */
export interface Reports extends Pick<BaseServices, 'logger'> {
  metrics: Pick<MetricClients, 'client'>;
  analyticsEventLogger: Pick<AnalyticsEventLogger, 'logInteraction' | 'logMediaPlaybackError'> & {
    status: Pick<AnalyticsEventLogger['status'], 'logOrchestratorStatus'>;
  };
}
