import { dispatch, getActionCreators } from '#core/store';
import { AnswerDroppedError, createPersonMemory } from '#platform/authentication';
import { createLogger, describeError, RivuzePersistentStorage } from '#platform/utilities';

import { RECENT_SCAN_TIME_KEY } from './dates';
import { fetchMostRecentScans } from './pages';
import { lastDeletion, personHistory } from './personHistory';
import { deletePlaces } from './places';

const log = createLogger('VbcScanStore');

const request = createPersonMemory<{ at?: string }>(() => ({}));

const tellOfForgottenDeletion = (error: unknown) =>
  log.error(`Deleted scans may show again after a restart: ${describeError(error)}`);

/** Notes when the person asked. Nothing is hidden yet, as the cloud may refuse. */
export async function prepareScanDeletion(): Promise<void> {
  request.set({ at: new Date().toISOString() });
}

async function deleteFiles(): Promise<void> {
  await deletePlaces();
  await RivuzePersistentStorage.removeItem(RECENT_SCAN_TIME_KEY);
}

/** Deletes all scans that the phone holds of the person, with their files. */
export async function deleteStoredScans(): Promise<void> {
  const requestedAt = request.get().at ?? new Date().toISOString();
  try {
    // First: if the application dies in between, the next page of the history deletes the files.
    await request.load(
      () => lastDeletion.write({ requestedAt }).catch(tellOfForgottenDeletion),
      (_, value) => value,
    );
    await request.load(deleteFiles, (_, value) => value);
  } catch (error) {
    // Whoever has come meanwhile keeps all of theirs.
    if (error instanceof AnswerDroppedError) return;
    throw error;
  }
  // Pages under way are dropped too.
  personHistory.clear();
  dispatch(getActionCreators().vbcAppDataDeleted(requestedAt));
  // So that "no scans" is known, and not only that there are none here.
  fetchMostRecentScans().catch((error: unknown) => {
    log.error(`The history was not asked for anew: ${describeError(error)}`);
  });
}
