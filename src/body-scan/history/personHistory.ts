import * as v from 'valibot';

import { dispatch, getActionCreators, getState } from '#core/store';
import { deleteFile } from '#native/files';
import { createPersonMemory, createPersonRecord } from '#platform/authentication';
import { createLogger, describeError, readableItemsOf } from '#platform/utilities';

import type { KnownRow } from './knownRow';
import { openPlaces } from './places';
import { HistoryRecord, readScans } from './records';
import { readWaitingWeights } from './waitingWeights';

export interface PersonHistory {
  /** Reads what the phone knows itself. Undefined before that has begun. */
  restoring?: Promise<unknown>;
  /** Whether this run has checked what killed captures have left. */
  hasJudged?: boolean;
  /** The known pages without a gap. */
  row?: KnownRow;
  /**
   * All records by their sessions: those from the cloud, even from earlier runs, and those that are
   * still to be sent.
   */
  records: ReadonlyMap<string, HistoryRecord>;
  /** Sessions that were stored in this run or wait for it, and that no page has named yet. */
  unnamed: Set<string>;
}

const log = createLogger('VbcScanStore');

/**
 * The current person's history. Requests use its `load`, so that no answer reaches the next person.
 */
export const personHistory = createPersonMemory<PersonHistory>(() => ({
  records: new Map(),
  unnamed: new Set(),
}));

personHistory.onEmptied(() => dispatch(getActionCreators().vbcForgotten()));

/** The records for a start without a network. */
export const rememberedRecords = createPersonRecord(
  'bodyScanHistory',
  readableItemsOf('remembered scans', HistoryRecord),
);

const Deletion = v.object({
  sessionIds: v.array(v.string()),
  /** Files that are still to be deleted. */
  fileNames: v.array(v.string()),
});

/**
 * The last deletion. It outlasts a restart and a sign-out, as the cloud may need longer. With this
 * name it even outlasts a deletion of the person's profile.
 */
export const lastDeletion = createPersonRecord('bodyScanDeletion', Deletion, { isOnlyCopy: true });

/** Reads the last deletion. Without it, deleted scans show until the cloud has deleted them too. */
async function readLastDeletion() {
  try {
    return await lastDeletion.read();
  } catch (error) {
    log.error(`The last deletion can't be read: ${describeError(error)}`);
    return null;
  }
}

/** Finishes a deletion that was interrupted by a kill. */
async function finishDeletion({ sessionIds, fileNames }: v.InferOutput<typeof Deletion>) {
  if (fileNames.length === 0) return;
  const { kept } = await openPlaces();
  await Promise.all(fileNames.map((name) => deleteFile(`${kept}/${name}`)));
  await lastDeletion.write({ sessionIds, fileNames: [] });
}

/** The sessions that the person has deleted. The cloud may still name them. */
export const deletedSessions = (): readonly string[] =>
  getState().vbcDomain?.vbcAppDataDeletionState?.sessionIds ?? [];

/** Brings the scans among the records into the store. Gives their number. */
function showRecords(records: Iterable<unknown>): number {
  const deleted = deletedSessions();
  const scans = readScans(records).filterNot((_, sessionId) => deleted.includes(sessionId));
  dispatch(getActionCreators().vbcScansFetchedFromTelvo(scans));
  return scans.size;
}

/** Keeps records in memory, and for the next start. */
export function holdRecords(held: PersonHistory, records: PersonHistory['records']): void {
  held.records = records;
  void rememberedRecords.write([...records.values()]);
}

/** Shows and keeps records from the cloud, except for deleted ones. Gives the number of scans. */
export function addRecords(held: PersonHistory, records: readonly unknown[]): number {
  const deleted = deletedSessions();
  const named = records.filter((record) => v.is(HistoryRecord, record));
  const kept = named.filter(({ vbcSessionId }) => !deleted.includes(vbcSessionId));
  holdRecords(
    held,
    new Map([...held.records, ...kept.map((one) => [one.vbcSessionId, one] as const)]),
  );
  return showRecords(records);
}

/**
 * Reads which scans were deleted and what was there last. This has to come before any data of the
 * service.
 */
export function restoreHistory(): Promise<unknown> {
  const held = personHistory.get();
  held.restoring ??= personHistory.load(
    () => Promise.all([readLastDeletion(), rememberedRecords.read(), readWaitingWeights()]),
    ([deletion, remembered, waiting], value) => {
      if (deletion && !getState().vbcDomain?.vbcAppDataDeletionState) {
        dispatch(getActionCreators().vbcAppDataDeleted(deletion.sessionIds));
        finishDeletion(deletion).catch((error: unknown) => {
          log.error(`Files of deleted scans are still there: ${describeError(error)}`);
        });
      }
      const records = [...(remembered ?? []), ...waiting];
      if (records.length === 0) return value;
      showRecords(records);
      value.records = new Map(records.map((record) => [record.vbcSessionId, record]));
      waiting.forEach(({ vbcSessionId }) => value.unnamed.add(vbcSessionId));
      return value;
    },
  );
  return held.restoring;
}
