import type { DataDeletionScope } from '#core/manifest';
import { createCustomError, executeWithTimeout, ONE_MINUTE_MS } from '#platform/utilities';

import { deleteInCloud } from './deletionParts';

export const DataDeletedError = createCustomError('DataDeletedError');

interface Sending {
  /** The same for all of one `createUploads`. */
  owner: object;
  scope: DataDeletionScope;
  interrupt: () => void;
  outcome: Promise<unknown>;
}

const underWay = new Set<Sending>();
const deletions = new Map<Promise<unknown>, DataDeletionScope>();
/** Those of this run, in their order. */
const doneDeletions: DataDeletionScope[] = [];

const reaches = (deleted: DataDeletionScope, scope: DataDeletionScope) =>
  deleted === 'All' || deleted === scope;

const findDeletion = (scope: DataDeletionScope) =>
  [...deletions].find(([, deleted]) => reaches(deleted, scope))?.[0];

const settleAll = (sendings: readonly Sending[]) =>
  Promise.allSettled(sendings.map(({ outcome }) => outcome));

type Upload<Result> = (interrupted: AbortSignal) => Promise<Result>;

/** Begins once no such data is being deleted, unless `ensureWanted` throws by then. */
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
   * Waits while such data is being deleted, and rejects if it was since these uploads were created. A
   * deletion waits for what is under way; an upload that may take minutes ends at the signal.
   */
  send: <Result>(upload: Upload<Result>) => Promise<Result>;
  /** Nothing more is sent. Resolves when the last one on its way has arrived or failed. */
  stop: () => Promise<void>;
}

/**
 * For what a workout, an assessment or a scan sends to the cloud, which deletes it with that scope:
 * nothing of it arrives after its deletion, and stays.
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
 * For what sends whatever there is, such as the band's records: a deletion interrupts it and waits
 * for its end, and it begins anew afterwards. What was recorded until `findLastDeletion` it has to
 * leave out.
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
 * Has the cloud delete all of that scope, once the last upload of it has arrived. Others wait
 * meanwhile, and go on if it rejects. It does so too when an upload takes more than a minute.
 *
 * The request names the time that `deleteData` is given. `deleteOnPhone` has to follow: if the phone is
 * killed before, the next start sees to it.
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
