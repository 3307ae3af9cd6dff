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

/** One that has failed counts too: the data is still there, and still to be deleted. */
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
      // One that can't be read may still be running.
      edges: v.nullish(readableItemsOf('running deletions', v.object({ status: v.string() })), []),
    }),
  }),
});

/** For recognising a deletion. A service that tells only how each stands has none to recognise. */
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
          /** When it was asked for, as ISO 8601 text. */
          initiationTime: v.string(),
        }),
      ),
    }),
  }),
});

/** Nothing of the answer is read: without an error, the deletion is accepted. */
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
