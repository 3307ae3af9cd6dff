import { dispatch, getActionCreators } from '#core/store';
import { listFiles } from '#native/files';
import { AnswerDroppedError, createPersonMemory } from '#platform/authentication';
import { clearForDeletion } from '#platform/outbox';
import { createLogger, describeError, executeWithTimeout } from '#platform/utilities';

import { stopBackup } from './backup';
import { recentScanTime } from './dates';
import { getVbcScans } from './heldScans';
import { fetchMostRecentScans, populateAllSessions } from './pages';
import {
  deletedSessions,
  lastDeletion,
  personHistory,
  rememberedRecords,
  restoreHistory,
} from './personHistory';
import { deletePlaces, openPlaces } from './places';
import { waitingWeights } from './waitingWeights';

const log = createLogger('VbcScanStore');

const request = createPersonMemory<{ sessionIds?: string[] }>(() => ({}));

const tellOfForgottenDeletion = (error: unknown) =>
  log.error(`Deleted scans may show again after a restart: ${describeError(error)}`);

/**
 * Lists the scans that the phone knows, and those that the cloud may still name after an earlier
 * deletion.
 */
const listSessions = () => [...new Set([...deletedSessions(), ...getVbcScans().keys()])];

/** Notes which scans the person wants to delete. None is hidden yet, as the cloud may refuse. */
export async function prepareScanDeletion(): Promise<void> {
  await stopBackup();
  await executeWithTimeout(populateAllSessions).catch((error: unknown) => {
    log.warn(`Older scans may show until the cloud has deleted them: ${describeError(error)}`);
  });
  request.set({ sessionIds: listSessions() });
}

/**
 * Deletes the files and the time of the last scan. Both deletions start at the same moment, as the
 * person may change in between.
 */
const deleteFiles = () => Promise.all([deletePlaces(), recentScanTime.write(null)]);

/** Deletes all scans that the phone holds of the person, with their files. */
export async function deleteStoredScans(): Promise<void> {
  // Waiting weights go first: a backup may take a while to stop, and a new round would send them
  // meanwhile.
  await clearForDeletion(waitingWeights);
  await stopBackup();
  await restoreHistory();
  const sessionIds = request.get().sessionIds ?? listSessions();
  try {
    // The note goes first: if the application dies in between, the next start deletes the files.
    await request.load(
      async () => {
        const { kept } = await openPlaces();
        const fileNames = (await listFiles(kept)).map(({ name }) => name);
        if (sessionIds.length + fileNames.length > 0) {
          await lastDeletion.write({ sessionIds, fileNames }).catch(tellOfForgottenDeletion);
        }
        await rememberedRecords.write([]);
      },
      (_, value) => value,
    );
    await request.load(deleteFiles, (_, value) => value);
  } catch (error) {
    // If the person has changed meanwhile, the next one keeps all of their files.
    if (error instanceof AnswerDroppedError) return;
    throw error;
  }
  // This also drops pages that are on their way.
  personHistory.clear();
  dispatch(getActionCreators().vbcAppDataDeleted(sessionIds));
  // Asks the cloud, so that it's certain that there are no scans.
  fetchMostRecentScans().catch((error: unknown) => {
    log.error(`The history was not asked for anew: ${describeError(error)}`);
  });
}
