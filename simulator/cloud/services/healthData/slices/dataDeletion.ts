import * as v from 'valibot';

import { simulatedState } from '#simulator/state';

import { resolver, type Slice } from '../Slice';

const TAKEN_UP_AFTER_MS = 5000;
const DONE_AFTER_MS = 60_000;

/**
 * The scopes of deletions, from the narrowest to the widest. The last two include all before them.
 */
const SCOPES = [
  'VBC_SCANS',
  'VBM_SESSIONS',
  'BRASK_SESSIONS',
  'ALL_DATA',
  'ALL_DATA_AND_PROFILE',
] as const;

type Scope = (typeof SCOPES)[number];
type Status = 'SUBMITTED' | 'IN_PROGRESS' | 'SUCCESS' | 'FAIL' | 'NO_DATA';
type Removal = (personId: string, requestedAt: number) => void;

interface Execution {
  deletionScope: Scope;
  initiationTime: string;
  receivedAt: number;
  /** When the data is deleted. Null once that has happened. */
  dueAt: number | null;
  /** The status that the execution keeps. Without one, the status follows the clock. */
  fixedStatus?: Status;
}

const StartInput = v.object({
  deletionScope: v.picklist(SCOPES),
  initiationTime: v.pipe(v.string(), v.isoTimestamp()),
});

const executions = simulatedState<Record<string, readonly Execution[]>>(
  'cloud.healthData.deletions',
  () => ({}),
);
const delay = simulatedState<number | null>('cloud.healthData.deletionDelay', () => null);

/**
 * How long deletions wait until `setDeletionDelay` says otherwise. Other scopes are deleted at
 * once.
 */
const USUAL_DELAYS_MS: Partial<Record<Scope, number>> = { VBM_SESSIONS: 3000 };

const removals = new Map<Scope, Removal[]>();

/**
 * Registers what a store deletes with that scope, and with each wider one. Records that are newer
 * than the request stay, where the store knows their age. Whatever reads the store calls
 * `carryOutDeletions` first.
 */
export function whenDeleted(scope: Scope, remove: Removal): void {
  removals.set(scope, [...(removals.get(scope) ?? []), remove]);
}

function removalsOf(scope: Scope): Removal[] {
  const reached = scope.startsWith('ALL') ? SCOPES.slice(0, SCOPES.indexOf(scope) + 1) : [scope];
  return reached.flatMap((one) => removals.get(one) ?? []);
}

/**
 * Deletes what is due by now. No timer does it, so that it also works after a clock jump or a
 * reload.
 */
export function carryOutDeletions(): void {
  const isDue = ({ dueAt }: Execution) => dueAt !== null && dueAt <= Date.now();

  for (const [personId, requested] of Object.entries(executions.get())) {
    const due = requested.filter(isDue);
    if (due.length === 0) continue;

    const noted = requested.map((one) => (isDue(one) ? { ...one, dueAt: null } : one));
    executions.update((all) => ({ ...all, [personId]: noted }));
    for (const { deletionScope, receivedAt } of due) {
      for (const remove of removalsOf(deletionScope)) remove(personId, receivedAt);
    }
  }
}

function statusOf({ receivedAt, dueAt, fixedStatus }: Execution): Status {
  const elapsedMs = Date.now() - receivedAt;
  if (fixedStatus) return fixedStatus;
  if (elapsedMs < TAKEN_UP_AFTER_MS) return 'SUBMITTED';
  return elapsedMs < DONE_AFTER_MS || dueAt !== null ? 'IN_PROGRESS' : 'SUCCESS';
}

/** The person's deletions, the oldest first. */
export function deletionsOf(personId: string) {
  carryOutDeletions();
  return (executions.get()[personId] ?? []).map((execution) => ({
    deletionScope: execution.deletionScope,
    initiationTime: execution.initiationTime,
    status: statusOf(execution),
  }));
}

function add(personId: string, execution: Omit<Execution, 'receivedAt'>) {
  executions.update((all) => ({
    ...all,
    [personId]: [...(all[personId] ?? []), { ...execution, receivedAt: Date.now() }],
  }));
}

/** Adds a deletion that stays in this status, and deletes nothing. */
export function addDeletion(personId: string, deletionScope: Scope, fixedStatus: Status): void {
  const initiationTime = new Date().toISOString();
  add(personId, { deletionScope, initiationTime, fixedStatus, dueAt: null });
}

/** Delays every deletion from now on, whatever its scope. */
export function setDeletionDelay(ms: number): void {
  delay.set(ms);
}

/** Even if the data goes at once, the execution takes a minute to say so. */
function startDeletion(personId: string, input: v.InferOutput<typeof StartInput>) {
  const delayMs = delay.get() ?? USUAL_DELAYS_MS[input.deletionScope] ?? 0;
  add(personId, { ...input, dueAt: Date.now() + delayMs });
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

    enum DeletionScope { ${SCOPES.join(' ')} }

    enum ExecutionStatus {
      SUBMITTED
      IN_PROGRESS
      SUCCESS
      FAIL
      NO_DATA
    }

    input StartDataDeletionExecutionInput @invented {
      deletionScope: DeletionScope!
      dataSource: DataSourceType!
      initiationTime: String!
    }

    type DataDeletionExecutions {
      edges: [DataDeletionExecution]
    }

    type DataDeletionExecution {
      status: ExecutionStatus!
      deletionScope: DeletionScope! @invented @unpromised
      initiationTime: String! @invented @unpromised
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
