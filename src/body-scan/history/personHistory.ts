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
  /** Set once all is asked for that the phone itself knows. */
  restoring?: Promise<unknown>;
  /** Whether this run has judged what a kill left. */
  hasJudged?: boolean;
  /** The pages that are known without a gap. */
  row?: KnownRow;
  /** All that have come from the cloud, also before this run, or wait for it, by their sessions. */
  records: ReadonlyMap<string, HistoryRecord>;
  /** Those that were stored in this run or still wait for it, and that no page has named yet. */
  unnamed: Set<string>;
}

const log = createLogger('VbcScanStore');

/** What is asked for the current person comes in through its `load`, and none of it for the next. */
export const personHistory = createPersonMemory<PersonHistory>(() => ({
  records: new Map(),
  unnamed: new Set(),
}));

personHistory.onEmptied(() => dispatch(getActionCreators().vbcForgotten()));

/** For a start without a network. */
export const rememberedRecords = createPersonRecord(
  'bodyScanHistory',
  readableItemsOf('remembered scans', HistoryRecord),
);

const Deletion = v.object({
  sessionIds: v.array(v.string()),
  /** Those that are still to be deleted. */
  fileNames: v.array(v.string()),
});

/** Outlasts a restart and a sign-out: the cloud may need longer. */
export const lastDeletion = createPersonRecord('bodyScanDeletion', Deletion, { isOnlyCopy: true });

/** Without it, deleted scans show until the cloud has deleted them too. */
async function readLastDeletion() {
  try {
    return await lastDeletion.read();
  } catch (error) {
    log.error(`The last deletion can't be read: ${describeError(error)}`);
    return null;
  }
}

/** After a kill that has come between. */
async function finishDeletion({ sessionIds, fileNames }: v.InferOutput<typeof Deletion>) {
  if (fileNames.length === 0) return;
  const { kept } = await openPlaces();
  await Promise.all(fileNames.map((name) => deleteFile(`${kept}/${name}`)));
  await lastDeletion.write({ sessionIds, fileNames: [] });
}

/** The sessions that the person has deleted, though the cloud may still name them. */
export const deletedSessions = (): readonly string[] =>
  getState().vbcDomain?.vbcAppDataDeletionState?.sessionIds ?? [];

/** Brings the scans among them into the store, and answers their number. */
function showRecords(records: Iterable<unknown>): number {
  const deleted = deletedSessions();
  const scans = readScans(records).filterNot((_, sessionId) => deleted.includes(sessionId));
  dispatch(getActionCreators().vbcScansFetchedFromTelvo(scans));
  return scans.size;
}

/** Also for the next start. */
export function holdRecords(held: PersonHistory, records: PersonHistory['records']): void {
  held.records = records;
  void rememberedRecords.write([...records.values()]);
}

/** For all that comes from the cloud: shows it, and holds what isn't deleted. Answers the number of scans. */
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

/** Comes before anything of the service enters the store: what is deleted, and what was there last. */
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
