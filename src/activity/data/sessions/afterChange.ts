// Updates after a workout was added, changed or deleted by hand.

import type { DateTime } from 'luxon';

import type { ActivitySessionOrigin, StoredSession } from '#biometrics/requests';
import { createMetrics } from '#platform/metrics';

import { refreshActivitySummaryDataSilo } from '../summary/activitySummaries';

// Arguments of `updateLabsForManualSession`.
export const activitySessionDomain = 'ACTIVITY';
export const activitySessionModificationAdd = 'ADD';
export const activitySessionModificationUpdate = 'UPDATE';
export const activitySessionModificationDelete = 'DELETE';

/**
 * The names that begin with "EditSessionFrom" are repeated below as plain strings, so a renamed
 * metric has to be changed in both places.
 */
export const activitySessionMetrics = createMetrics({
  serviceName: 'ActivitySession',
  metrics: {
    EditSessionAdjustedStartTimeForward: ['Count'],
    BenefitsCardSessionSubtypeUnknown: ['Count'],
    EditSessionFromOriginPlayback: ['Count'],
    EditSessionFromOriginActivityDomain: ['Count'],
    EditSessionFromOriginDataSync: ['Count'],
    EditSessionFromUnknownOrigin: ['Count'],
  },
});

/**
 * The record's key type makes the compiler ask for a counter when an origin is added. The values
 * are typed as any string, so a misspelled one would compile.
 */
const EDIT_COUNTERS: Record<ActivitySessionOrigin, string> = {
  ActivityDomain: 'EditSessionFromOriginActivityDomain',
  Playback: 'EditSessionFromOriginPlayback',
  DataSync: 'EditSessionFromOriginDataSync',
};

/** Reloads the day, week and month of the workout's start, without waiting for them. */
export function updateDataSiloPostSessionMutation(startTime: DateTime): void {
  refreshActivitySummaryDataSilo(startTime);
}

/**
 * Takes the whole result of the update and counts one edit under the origin that the session's
 * summary names.
 */
export function recordActivityEditingByOrigin(result: {
  manualUpdateActivitySession: StoredSession;
}): void {
  const summary = result.manualUpdateActivitySession.sessionSummary;
  // Without a summary nothing is counted, not even as an unknown origin.
  if (!summary) return;

  const origin = summary.activitySessionOrigin;
  // A summary that names no origin is still counted, so these edits don't drop out of the total.
  const counter = origin ? EDIT_COUNTERS[origin] : 'EditSessionFromUnknownOrigin';
  activitySessionMetrics.recordCounter(counter, 'Count', 1);
}
