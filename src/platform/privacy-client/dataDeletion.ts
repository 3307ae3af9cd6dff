import * as v from 'valibot';

import { defineMutation, defineQuery, edgesOf } from '#platform/health-data';
import { readableItemsOf } from '#platform/utilities';

export enum DeletionScope {
  ALL_DATA_AND_PROFILE = 'ALL_DATA_AND_PROFILE',
  ALL_DATA = 'ALL_DATA',
  /** Body scans. */
  VBC_SCANS = 'VBC_SCANS',
  /** Voice tone sessions. */
  VBM_SESSIONS = 'VBM_SESSIONS',
  /** Movement assessment sessions. */
  BRASK_SESSIONS = 'BRASK_SESSIONS',
}

/** Who asks for a deletion. */
export enum DataSource {
  /** This application. */
  RIVUZE = 'Rivuze',
}

const StartInput = v.object({
  deletionScope: v.enum(DeletionScope),
  dataSource: v.enum(DataSource),
  initiationTime: v.pipe(v.string(), v.isoTimestamp()),
});

export type StartDataDeletionInput = v.InferInput<typeof StartInput>;

const UNFINISHED = ['SUBMITTED', 'IN_PROGRESS', 'FAIL'];

/**
 * Whether a deletion is still in progress. A failed one counts too, because the data is still
 * there, and will be deleted.
 */
export function isDeletionInProgress({ status }: { status: string }): boolean {
  return UNFINISHED.includes(status);
}

export const QueryDeletionStatuses = defineQuery({
  document: /* GraphQL */ `
    query GetDeletionStatuses {
      getDataDeletionExecutions {
        edges {
          status
        }
      }
    }
  `,
  answer: v.object({
    getDataDeletionExecutions: v.object({
      // An unreadable entry may be a running deletion.
      edges: v.nullish(readableItemsOf('running deletions', v.object({ status: v.string() })), []),
    }),
  }),
});

/** Lists deletions with their details, to recognize one. Some services only provide the states. */
export const QueryDataDeletionExecutions = defineQuery({
  document: /* GraphQL */ `
    query GetDataDeletionExecutions {
      getDataDeletionExecutions {
        edges {
          status
          deletionScope @ifKnown
          initiationTime @ifKnown
        }
      }
    }
  `,
  answer: v.object({
    getDataDeletionExecutions: v.object({
      edges: edgesOf(
        'deletions',
        v.object({
          deletionScope: v.enum(DeletionScope),
          /** When the deletion was requested, as ISO 8601 text. */
          initiationTime: v.string(),
        }),
      ),
    }),
  }),
});

/** Requests a deletion. The answer isn't read: without an error, the deletion is accepted. */
export const MutationStartDataDeletion = defineMutation({
  document: /* GraphQL */ `
    mutation StartDataDeletionExecution($input: StartDataDeletionExecutionInput!) {
      startDataDeletionExecution(input: $input) {
        __typename
      }
    }
  `,
  variables: v.object({ input: StartInput }),
  answer: v.object({}),
});
