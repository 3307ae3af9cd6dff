import * as v from 'valibot';

import { dispatch, getActionCreators, getState } from '#core/store';
import { createPersonMemory, createPersonRecord } from '#platform/authentication';
import { createLogger, describeError } from '#platform/utilities';

import type { KnownRow } from './knownRow';

export interface PersonHistory {
  /** Set once the last deletion is known, which hides what the cloud hasn't deleted yet. */
  restoring?: Promise<unknown>;
  /** Whether this run has judged what a kill left. */
  hasJudged?: boolean;
  /** The pages that are known without a gap. */
  row?: KnownRow;
  /** The sessions of all records that the cloud has named in this run. */
  named?: ReadonlySet<string>;
}

const log = createLogger('VbcScanStore');

/** What is asked for the current person comes in through its `load`, and none of it for the next. */
export const personHistory = createPersonMemory<PersonHistory>(() => ({}));

personHistory.onEmptied(() => dispatch(getActionCreators().vbcForgotten()));

/** Outlasts a restart and a sign-out: the cloud may need longer. */
export const lastDeletion = createPersonRecord(
  'bodyScanDeletion',
  v.object({ requestedAt: v.string() }),
  { isOnlyCopy: true },
);

/** Without it, deleted scans show until the cloud has deleted them too. */
async function readLastDeletion() {
  try {
    return await lastDeletion.read();
  } catch (error) {
    log.error(`The last deletion can't be read: ${describeError(error)}`);
    return null;
  }
}

/** Comes before anything of the service enters the store. */
export function restoreLastDeletion(): Promise<unknown> {
  const held = personHistory.get();
  held.restoring ??= personHistory.load(readLastDeletion, (deletion, value) => {
    if (deletion && !getState().vbcDomain?.vbcAppDataDeletionState) {
      dispatch(getActionCreators().vbcAppDataDeleted(deletion.requestedAt));
    }
    return value;
  });
  return held.restoring;
}
