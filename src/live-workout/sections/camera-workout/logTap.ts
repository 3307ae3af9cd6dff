import { sendAppDomainLogEvent } from '#platform/analytics';

interface Tap {
  eventId: string;
  objectName: string;
  objectValue: string;
  videoName?: string;
}

/** Logs a press of a button on a session's page. */
export function logTap(tap: Tap): void {
  sendAppDomainLogEvent(
    'INTERACTION',
    {
      pageId: 'ActivitySessionDetailsPage',
      domainName: 'Activity',
      objectType: 'BUTTON',
      action: 'TAP',
      ...tap,
    },
    {},
  );
}
