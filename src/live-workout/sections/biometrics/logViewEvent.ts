/*
 * Sends the analytics event for a viewed workout, with its age in days as a string. Nothing is
 * sent without a start, and it's up to the caller to call this once for a view.
 */
import { DateTime } from 'luxon';

import { sendAppDomainLogEvent } from '#platform/analytics';

/** The workout's age in days. One from last night is a day old in the morning. */
function getAge(start: DateTime): number {
  const now = DateTime.now();
  const days = Math.floor(now.diff(start).as('days'));
  // Below 24 hours the local date decides: at 07:00, a run from 22:00 is nine hours old, so days
  // is 0 and the other date makes it 1.
  return days >= 1 ? days : Number(!start.toLocal().hasSame(now, 'day'));
}

export function logViewEvent(start: DateTime | null, isCameraWorkout: boolean): void {
  if (!start) return;
  sendAppDomainLogEvent(
    'INTERACTION',
    {
      eventId: 'activity_session_details_view_event',
      pageId: 'ActivitySessionDetailsPage',
      objectType: 'PAGE',
      action: 'VIEW',
      domainName: 'Activity',
      objectName: 'session_date',
      objectValue: String(getAge(start)),
      contentType: isCameraWorkout ? 'INTERACTIVE_WORKOUT' : undefined,
    },
    {},
  );
}
