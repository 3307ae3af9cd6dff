import { Authentication } from '#platform/authentication';

import { createClient } from './createClient';
import type { HealthDataClient } from './HealthDataClient';

/** A client for one of the account's persons, whoever is current. It shares no cache. */
export function createTemporaryMeshLineClientForPersonId(personId: string): HealthDataClient {
  return createClient(() => Authentication.getAccessTokenForPerson(personId));
}
