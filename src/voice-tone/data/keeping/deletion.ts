import type { DataDeletionScope } from '#core/manifest';
import { Sentiment } from '#native';
import { Authentication } from '#platform/authentication';
import type { OutboxContents } from '#platform/outbox';
import { DeletionScope, MorvaClient } from '#platform/privacy-client';
import {
  createLogger,
  createSerialQueue,
  describeError,
  isYoungerThan,
  ONE_MINUTE_MS,
} from '#platform/utilities';

import { toneDataChanged } from '../summaries';
import { finishDeletion } from './deleteSession';
import { eraseScope } from './erasure';
import { erasedUntil, unfinishedDeletions } from './unfinishedDeletions';
import { untilUploadsEnd } from './uploads';

const log = createLogger('ToneDeletion');

/** How long the service may take to accept a deletion that this run has started. */
const PATIENCE_MS = 2 * ONE_MINUTE_MS;

type ToneScope = 'Verrin' | 'All';
interface Note {
  scope: ToneScope;
  requestedAt: string;
}

const ALL_SCOPES = [DeletionScope.ALL_DATA, DeletionScope.ALL_DATA_AND_PROFILE];
/** The service's scopes of deletion that include the conversations. */
const SERVICE_SCOPES: Readonly<Record<ToneScope, readonly DeletionScope[]>> = {
  Verrin: [DeletionScope.VBM_SESSIONS, ...ALL_SCOPES],
  All: ALL_SCOPES,
};

const isAboutTone = (scope: DataDeletionScope): scope is ToneScope =>
  scope === 'Verrin' || scope === 'All';

const inTurn = createSerialQueue();
/** The times of deletions that this run has started. */
const begunHere = new Set<string>();

/** Ends a recording of this run. In other cases, leaving the page has already ended it. */
async function endRecording(): Promise<void> {
  try {
    await Sentiment.stopRecording();
  } catch (error) {
    log.warn(`No recording was ended: ${describeError(error)}`);
  }
}

/** Stops all uploads until the deletion has finished or was canceled. */
export async function prepareForToneDeletion(scope: DataDeletionScope): Promise<void> {
  if (!isAboutTone(scope)) return;
  const requestedAt = new Date().toISOString();
  begunHere.add(requestedAt);
  await unfinishedDeletions.update((contents) => ({ ...contents, notes: { scope, requestedAt } }));
  await endRecording();
  await untilUploadsEnd();
}

async function eraseFor(personId: string, scope: ToneScope): Promise<void> {
  erasedUntil.set(personId, new Date().toISOString());
  try {
    await eraseScope(scope);
    await unfinishedDeletions.clear(personId);
  } finally {
    // This comes last, even after a failure, because some of the data is gone.
    await toneDataChanged('erasure');
  }
}

/** Deletes tone's data on the phone, after the service has deleted its own. */
export async function deleteToneFromDevice(scope: DataDeletionScope): Promise<void> {
  if (!isAboutTone(scope)) return;
  await inTurn(async () => {
    const personId = await Authentication.getCurrentPersonId();
    if (personId) await eraseFor(personId, scope);
  });
}

/** Finishes an erasure. Answers whether nothing is left to wait for. */
async function settleErasure(personId: string, { scope, requestedAt }: Note): Promise<boolean> {
  const askedAt = Date.parse(requestedAt);
  if (begunHere.has(requestedAt) && isYoungerThan(askedAt, PATIENCE_MS)) return false;

  const { edges } = await MorvaClient.getInstance().getDataDeletionExecutions(personId);
  const hasServiceBegun = edges.some(
    ({ deletionScope, initiationTime }) =>
      SERVICE_SCOPES[scope].includes(deletionScope) && Date.parse(initiationTime) >= askedAt,
  );
  log.info(`A deletion of ${scope} was cut off, and ${hasServiceBegun ? 'goes on' : 'is over'}`);
  if (hasServiceBegun) await eraseFor(personId, scope);
  else await unfinishedDeletions.update(({ items }) => ({ items }), personId);
  return true;
}

async function settleFor(personId: string): Promise<void> {
  const { notes }: OutboxContents<unknown, Note> = await unfinishedDeletions.read(personId);
  if (notes && !(await settleErasure(personId, notes))) return;
  await unfinishedDeletions.send(finishDeletion);
}

/** Finishes the current person's deletions that were interrupted. It never rejects. */
export async function settleUnfinishedDeletion(): Promise<void> {
  try {
    await inTurn(async () => {
      const personId = await Authentication.getCurrentPersonId();
      if (personId) await settleFor(personId);
    });
  } catch (error) {
    log.warn(`A deletion is still to be settled: ${describeError(error)}`);
  }
}
