import type { AnalyticsEventLogger, BaseServices, MetricClients } from '#camera-workouts/base';

/** To which this room reports. */
export interface Reports extends Pick<BaseServices, 'logger'> {
  metrics: Pick<MetricClients, 'client'>;
  analyticsEventLogger: Pick<AnalyticsEventLogger, 'logInteraction' | 'logMediaPlaybackError'> & {
    status: Pick<AnalyticsEventLogger['status'], 'logOrchestratorStatus'>;
  };
}
