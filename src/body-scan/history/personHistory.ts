import * as v from 'valibot';

import { dispatch, getActionCreators, getState } from '#core/store';
import { createPersonMemory, createPersonRecord } from '#platform/authentication';

export interface PersonHistory {
  /** Set once the last deletion is known, which hides what the cloud hasn't deleted yet. */
  restoring?: Promise<unknown>;
  /** Whether this run has judged what a kill left. */
  hasJudged?: boolean;
}

/** What is asked for the current person comes in through its `load`, and none of it for the next. */
export const personHistory = createPersonMemory<PersonHistory>(() => ({}));

personHistory.onEmptied(() => dispatch(getActionCreators().vbcForgotten()));

/** Outlasts a restart: the cloud may need longer than this run. */
export const lastDeletion = createPersonRecord(
  'bodyScanDeletion',
  v.object({ requestedAt: v.string() }),
);

/** Comes before anything of the service enters the store. */
export function restoreLastDeletion(): Promise<unknown> {
  const held = personHistory.get();
  held.restoring ??= personHistory.load(lastDeletion.read, (deletion, value) => {
    if (deletion && !getState().vbcDomain?.vbcAppDataDeletionState) {
      dispatch(getActionCreators().vbcAppDataDeleted(deletion.requestedAt));
    }
    return value;
  });
  return held.restoring;
}
