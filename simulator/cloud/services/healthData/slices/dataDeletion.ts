import * as v from 'valibot';

import { simulatedState } from '#simulator/state';

import { hideHistory } from '../history';
import { deleteRecords } from '../recordStore';
import { deleteSessions } from '../sessionStore';
import { resolver, type Slice } from '../Slice';
import { setWeeklyGoal } from './activityGoal';
import { setPrivacySettings } from './privacySettings';
import { setProfile } from './profile';

const TAKEN_UP_AFTER_MS = 5000;
const DONE_AFTER_MS = 60_000;

/** For each scope, whether records of a type go. Height and weight belong to the profile. */
const SCOPES = {
  ALL_DATA_AND_PROFILE: () => true,
  ALL_DATA: (type: string) => type !== 'Height' && type !== 'Weight',
  VBC_SCANS: (type: string) => type === 'VisualBodyComposition',
  VBM_SESSIONS: (type: string) => type.startsWith('Vbm'),
  BRASK_SESSIONS: () => false,
};

type Scope = keyof typeof SCOPES;
type Status = 'SUBMITTED' | 'IN_PROGRESS' | 'SUCCESS' | 'FAIL' | 'NO_DATA';

interface Execution {
  deletionScope: Scope;
  initiationTime: string;
  receivedAt: number;
  /** Without one, the status follows the clock. */
  fixedStatus?: Status;
}

const StartInput = v.object({
  deletionScope: v.custom<Scope>((scope) => typeof scope === 'string' && scope in SCOPES),
  initiationTime: v.pipe(v.string(), v.isoTimestamp()),
});

const executions = simulatedState<Record<string, readonly Execution[]>>(
  'cloud.healthData.deletions',
  () => ({}),
);

function statusAfter(elapsedMs: number): Status {
  if (elapsedMs < TAKEN_UP_AFTER_MS) return 'SUBMITTED';
  return elapsedMs < DONE_AFTER_MS ? 'IN_PROGRESS' : 'SUCCESS';
}

/** The oldest first. */
export function deletionsOf(personId: string) {
  return (executions.get()[personId] ?? []).map(({ receivedAt, fixedStatus, ...execution }) => ({
    ...execution,
    status: fixedStatus ?? statusAfter(Date.now() - receivedAt),
  }));
}

function add(personId: string, execution: Omit<Execution, 'receivedAt'>) {
  executions.update((all) => ({
    ...all,
    [personId]: [...(all[personId] ?? []), { ...execution, receivedAt: Date.now() }],
  }));
}

/** An execution that stays in this status, and deletes nothing. */
export function addDeletion(personId: string, deletionScope: Scope, status: Status): void {
  add(personId, { deletionScope, initiationTime: new Date().toISOString(), fixedStatus: status });
}

/** What is stored goes at once. The execution takes a minute to say so. */
function startDeletion(personId: string, input: v.InferOutput<typeof StartInput>) {
  deleteRecords(personId, ({ type }) => SCOPES[input.deletionScope](type));
  if (SCOPES[input.deletionScope]('Activity')) {
    deleteSessions(personId, () => true);
    hideHistory(personId, { until: new Date().toISOString() });
    setWeeklyGoal(personId, undefined);
  }
  if (input.deletionScope === 'ALL_DATA_AND_PROFILE') {
    setProfile(personId, undefined);
    setPrivacySettings(personId, undefined);
  }
  add(personId, input);
  return deletionsOf(personId).at(-1);
}

export const dataDeletion: Slice = {
  types: /* GraphQL */ `
    extend type Query {
      getDataDeletionExecutions: DataDeletionExecutions!
      "The latest execution."
      getDataDeletionStatus: DataDeletionExecution
    }

    extend type Mutation {
      startDataDeletionExecution(input: StartDataDeletionExecutionInput!): DataDeletionExecution!
    }

    enum DeletionScope { ${Object.keys(SCOPES).join(' ')} }

    enum ExecutionStatus {
      SUBMITTED
      IN_PROGRESS
      SUCCESS
      FAIL
      NO_DATA
    }

    input StartDataDeletionExecutionInput {
      deletionScope: DeletionScope!
      dataSource: DataSourceType!
      initiationTime: String!
    }

    type DataDeletionExecutions {
      edges: [DataDeletionExecution]
    }

    type DataDeletionExecution {
      status: ExecutionStatus!
      deletionScope: DeletionScope!
      initiationTime: String!
    }
  `,
  resolvers: {
    getDataDeletionExecutions: (_, { personId }) => ({ edges: deletionsOf(personId) }),
    getDataDeletionStatus: (_, { personId }) => deletionsOf(personId).at(-1),
    startDataDeletionExecution: resolver(
      v.object({ input: StartInput }),
      ({ input }, { personId }) => startDeletion(personId, input),
    ),
  },
};
