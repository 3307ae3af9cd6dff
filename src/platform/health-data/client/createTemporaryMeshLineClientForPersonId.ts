import { Authentication } from '#platform/authentication';

import { createClient } from './createClient';
import type { HealthDataClient } from './HealthDataClient';

/**
 * Creates a client for one of the account's persons, even if they aren't current. It shares no
 * cache.
 */
export function createTemporaryMeshLineClientForPersonId(personId: string): HealthDataClient {
  return createClient(() => Authentication.getAccessTokenForPerson(personId));
}
