import * as v from 'valibot';

import { defineMutation, defineQuery } from '#platform/health-data';

import { CreateInput, DeleteInput, UpdateInput } from './inputs';
import {
  movementFragments,
  movementsSelection,
  selectSession,
  StoredSessionSchema,
} from './StoredSession';

export const MutationManualCreateActivitySession = defineMutation({
  document: /* GraphQL */ `
    mutation ManualCreateActivitySession($activitySession: ManualCreateActivitySessionInput!) {
      manualCreateActivitySession(input: $activitySession) {
        ${selectSession(movementsSelection)}
      }
    }
    ${movementFragments}
  `,
  variables: v.object({ activitySession: CreateInput }),
  answer: v.object({ manualCreateActivitySession: StoredSessionSchema }),
});

export const MutationManualUpdateActivitySession = defineMutation({
  document: /* GraphQL */ `
    mutation ManualUpdateActivitySession($activitySession: ManualUpdateActivitySessionInput!) {
      manualUpdateActivitySession(input: $activitySession) {
        ${selectSession(movementsSelection)}
      }
    }
    ${movementFragments}
  `,
  variables: v.object({ activitySession: UpdateInput }),
  answer: v.object({ manualUpdateActivitySession: StoredSessionSchema }),
});

export const MutationManualDeleteActivitySession = defineMutation({
  document: /* GraphQL */ `
    mutation ManualDeleteActivitySession($activitySession: ManualDeleteActivitySessionInput!) {
      manualDeleteActivitySession(input: $activitySession) {
        id
        version
      }
    }
  `,
  variables: v.object({ activitySession: DeleteInput }),
  answer: v.looseObject({}),
});

export const QueryActivitySessionDetailsPage = defineQuery({
  document: /* GraphQL */ `
    query QueryActivitySessionDetailsPage($sessionId: ID!) {
      session(id: $sessionId) {
        ${selectSession('scoreType @ifKnown')}
      }
    }
  `,
  variables: v.object({ sessionId: v.string() }),
  // Read strictly: if an unreadable session looked like a missing one, callers would create it
  // again or forget it.
  answer: v.object({ session: v.nullable(StoredSessionSchema) }),
});
