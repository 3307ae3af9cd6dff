import { sendAppDomainLogEvent } from '#platform/analytics';
import type { CreationType } from '#platform/health-data';

/** Logs how long a session's page took to show everything. */
export function logActivitySessionDetailsPageLatency(
  creationType: CreationType,
  latencyMs: number,
): void {
  sendAppDomainLogEvent(
    'IMPRESSION',
    {
      eventId: 'activity_session_view_display_latency_event',
      pageId: 'ActivitySessionDetailsPage',
      domainName: 'Activity',
      objectType: 'PAGE',
      action: 'VIEW',
      objectName: 'creation_type',
      objectValue: creationType,
    },
    { latency: latencyMs },
  );
}
