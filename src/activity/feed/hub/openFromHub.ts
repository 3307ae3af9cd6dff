import { createMetrics } from '#platform/metrics';

import { openActivityPage } from '../openActivityPage';

const domainHubMetricsRecorder = createMetrics({
  serviceName: 'ActivityDomainHub',
  metrics: { ingressActivityPageDay: ['Count'], ingressActivityPageWeek: ['Count'] },
});

export function openDay(): void {
  domainHubMetricsRecorder.recordCounter('ingressActivityPageDay', 'Count', 1);
  openActivityPage('D', 'hub');
}

export function openWeek(): void {
  domainHubMetricsRecorder.recordCounter('ingressActivityPageWeek', 'Count', 1);
  openActivityPage('W', 'hub');
}
