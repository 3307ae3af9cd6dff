import * as v from 'valibot';

import { defineMutation, defineQuery, edgesOf } from '#platform/health-data';

enum ExecutionStatus {
  SUBMITTED = 'SUBMITTED',
  IN_PROGRESS = 'IN_PROGRESS',
  SUCCESS = 'SUCCESS',
  FAIL = 'FAIL',
  NO_DATA = 'NO_DATA',
}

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

const Execution = v.object({
  status: v.enum(ExecutionStatus),
  deletionScope: v.enum(DeletionScope),
  /** When it was asked for, as ISO 8601 text. */
  initiationTime: v.string(),
});

const StartInput = v.object({
  deletionScope: v.enum(DeletionScope),
  dataSource: v.enum(DataSource),
  initiationTime: v.pipe(v.string(), v.isoTimestamp()),
});

export type DataDeletionExecution = v.InferOutput<typeof Execution>;
export type StartDataDeletionInput = v.InferInput<typeof StartInput>;

const UNFINISHED = [ExecutionStatus.SUBMITTED, ExecutionStatus.IN_PROGRESS, ExecutionStatus.FAIL];

/** One that has failed counts too: the data is still there, and still to be deleted. */
export function isDeletionInProgress({ status }: DataDeletionExecution): boolean {
  return UNFINISHED.includes(status);
}

const EXECUTION = /* GraphQL */ `
  fragment Execution on DataDeletionExecution {
    status
    deletionScope
    initiationTime
  }
`;

export const QueryDataDeletionExecutions = defineQuery({
  document: /* GraphQL */ `
    query GetDataDeletionExecutions {
      getDataDeletionExecutions {
        edges {
          ...Execution
        }
      }
    }
    ${EXECUTION}
  `,
  answer: v.object({ getDataDeletionExecutions: v.object({ edges: edgesOf(Execution) }) }),
});

export const MutationStartDataDeletion = defineMutation({
  document: /* GraphQL */ `
    mutation StartDataDeletionExecution($input: StartDataDeletionExecutionInput!) {
      startDataDeletionExecution(input: $input) {
        ...Execution
      }
    }
    ${EXECUTION}
  `,
  variables: v.object({ input: StartInput }),
  answer: v.object({ startDataDeletionExecution: Execution }),
});
