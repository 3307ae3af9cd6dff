import type { DataDeletionScope } from '#core/manifest';
import { createCustomError, executeWithTimeout, ONE_MINUTE_MS } from '#platform/utilities';

import { deleteInCloud } from './deletionParts';

export const DataDeletedError = createCustomError('DataDeletedError');

interface Sending {
  /** An object that all uploads of one `createUploads` share. */
  owner: object;
  scope: DataDeletionScope;
  interrupt: () => void;
  outcome: Promise<unknown>;
}

const underWay = new Set<Sending>();
const deletions = new Map<Promise<unknown>, DataDeletionScope>();
/** The scopes of this run's finished deletions, in order. */
const doneDeletions: DataDeletionScope[] = [];

const reaches = (deleted: DataDeletionScope, scope: DataDeletionScope) =>
  deleted === 'All' || deleted === scope;

const findDeletion = (scope: DataDeletionScope) =>
  [...deletions].find(([, deleted]) => reaches(deleted, scope))?.[0];

const settleAll = (sendings: readonly Sending[]) =>
  Promise.allSettled(sendings.map(({ outcome }) => outcome));

type Upload<Result> = (interrupted: AbortSignal) => Promise<Result>;

/**
 * Sends an upload after all running deletions of such data, unless `ensureWanted` throws by then.
 */
async function sendBetweenDeletions<Result>(
  { owner, scope }: Pick<Sending, 'owner' | 'scope'>,
  upload: Upload<Result>,
  ensureWanted?: () => void,
): Promise<Result> {
  for (let running = findDeletion(scope); running; running = findDeletion(scope)) {
    await running.catch(() => {});
  }
  ensureWanted?.();
  const controller = new AbortController();
  const outcome = upload(controller.signal);
  const sending = { owner, scope, interrupt: () => controller.abort(), outcome };
  underWay.add(sending);
  try {
    return await outcome;
  } finally {
    underWay.delete(sending);
  }
}

interface Uploads {
  /**
   * Sends an upload. It waits while such data is being deleted, and rejects if that has happened
   * since these uploads were created. Deletions wait for running uploads, so one that may take
   * minutes has to end at the signal.
   */
  send: <Result>(upload: Upload<Result>) => Promise<Result>;
  /** Stops all further uploads. Resolves when the last running one has arrived or failed. */
  stop: () => Promise<void>;
}

/**
 * Creates the uploads of a workout, an assessment or a scan, whose data the cloud deletes with that
 * scope. None of it can arrive after its deletion, and stay.
 */
export function createUploads(scope: DataDeletionScope): Uploads {
  const deletionsBefore = doneDeletions.length;
  const owner = {};
  let isStopped = false;

  return {
    send: (upload) =>
      sendBetweenDeletions({ owner, scope }, upload, () => {
        if (doneDeletions.slice(deletionsBefore).some((deleted) => reaches(deleted, scope))) {
          throw new DataDeletedError('The person has deleted it.');
        }
        if (isStopped) throw new Error('Nobody wants it any more.');
      }),
    async stop() {
      isStopped = true;
      await settleAll([...underWay].filter((sending) => sending.owner === owner));
    },
  };
}

/**
 * Sends data that is always new, such as the band's records. A deletion interrupts this and waits
 * for its end, and it starts again afterwards. It has to leave out all data from before
 * `findLastDeletion`.
 */
export async function sendAroundDeletions(upload: Upload<void>): Promise<void> {
  let wasInterrupted = false;
  do {
    await sendBetweenDeletions({ owner: upload, scope: 'All' }, async (interrupted) => {
      await upload(interrupted);
      wasInterrupted = interrupted.aborted;
    });
  } while (wasInterrupted);
}

/**
 * Requests the cloud's deletion of a scope, after the last upload of such data has arrived. Others
 * wait meanwhile, and continue if this rejects. It also rejects when an upload takes more than a
 * minute.
 *
 * The request has to include the time that `deleteData` gets. Call `deleteOnPhone` afterwards. If
 * the phone is killed before that, the next start does it.
 */
export function withoutUploads(
  scope: DataDeletionScope,
  deleteData: (startedAt: number) => Promise<void>,
): Promise<void> {
  async function run() {
    const met = [...underWay].filter((sending) => reaches(scope, sending.scope));
    for (const { interrupt } of met) interrupt();
    await executeWithTimeout(() => settleAll(met), ONE_MINUTE_MS);
    await deleteInCloud(scope, deleteData);
    doneDeletions.push(scope);
  }
  const deletion = run();
  deletions.set(deletion, scope);
  return deletion.finally(() => deletions.delete(deletion));
}
