import * as v from 'valibot';

import { apiToImplementation, CLOUD_LAB_TAG } from '#platform/signed-requests';
import { buildSettings } from '#platform/utilities';
import type { CreateHealthSessionRequest } from '#programs/health-sessions';
import { HealthSessionInstance, HealthSessionInstances } from '#programs/schemas';

// Requests to the health sessions service, which stores when somebody has done a workout, a recipe
// or a short session.

const PATH = '/v1/health-sessions';
const service = [() => buildSettings.get('healthSessionsHost'), CLOUD_LAB_TAG] as const;

/**
 * Stores a session. The same content and start time again is the same session. Sessions that had to
 * wait name their person.
 */
export const createHealthSession = apiToImplementation(
  {
    method: 'POST',
    name: 'createHealthSession',
    path: PATH,
    onArgs: (request: CreateHealthSessionRequest, personId?: string) => ({
      body: JSON.stringify(request),
      personId,
    }),
    answer: HealthSessionInstance,
  },
  ...service,
);

/** Loads all completed sessions, the newest first, or those of some contents. */
export const getCompletedHealthSessions = apiToImplementation(
  {
    method: 'GET',
    name: 'getCompletedHealthSessions',
    path: `${PATH}?status=COMPLETED`,
    onArgs: (contentIds?: readonly string[]) => ({
      path: contentIds && `&contentIds=${contentIds.map(encodeURIComponent).join(',')}`,
    }),
    answer: v.object({ healthSessions: HealthSessionInstances }),
    onSuccess: ({ healthSessions }) => healthSessions,
  },
  ...service,
);
