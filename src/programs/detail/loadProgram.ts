import { createLogger, describeError, toError } from '#platform/utilities';
import { getLabDomain } from '#programs/base';
import {
  activeExperimentsDao,
  completedExperimentsDao,
  isWithdrawn,
  loadDao,
  programPages,
  updateMediaAssets,
} from '#programs/data';

import { describeWithdrawn, type Program } from './describeWithdrawn';
import { CALLER_ID, DetailPageMetrics } from './detailPage';

const log = createLogger('LabLog-DetailPage');

/** Logs the failure of a load that nobody waits for. `what` says what then stays as it is. */
const withoutWaiting = (what: string, load: Promise<unknown>) =>
  void load.catch((error: unknown) => log.warn(`${what}: ${describeError(error)}`));

const isKnownWhatRuns = () => getLabDomain().activeUserExperimentWrappers !== undefined;

/**
 * Resolves when it's known which programs run. Until then, the page offers no start. The known list
 * may be a little old.
 */
async function whenKnownWhatRuns(): Promise<void> {
  const load = activeExperimentsDao.refreshDataFromCloud(CALLER_ID);
  if (isKnownWhatRuns()) return withoutWaiting('The days may be outdated', load);
  await load.catch((error: unknown) => {
    // After a failure, the phone's cache may still have the answer.
    if (!isKnownWhatRuns()) throw error;
  });
}

/** Loads which programs run, and which have ended. */
export function learnWhatRuns(): void {
  withoutWaiting('What has ended', completedExperimentsDao.refreshDataFromCloud(CALLER_ID));
  withoutWaiting('What runs', activeExperimentsDao.refreshDataFromCloud(CALLER_ID));
}

async function loadContent(
  contentId: string,
  revisionId: string | undefined,
  whenKnown: Promise<void>,
): Promise<Program> {
  try {
    const content = await programPages.load(CALLER_ID, contentId, revisionId);
    void updateMediaAssets([content.contentImage]);
    return content;
  } catch (error) {
    if (!isWithdrawn(toError(error))) throw error;
    await Promise.all([whenKnown, completedExperimentsDao.refreshDataFromCloud(CALLER_ID)]);
    const withdrawn = describeWithdrawn(contentId);
    if (!withdrawn) throw error;
    void updateMediaAssets([withdrawn.contentImage]);
    return withdrawn;
  }
}

/**
 * Loads the program's page from the catalog into the slice. Its pictures and earlier results
 * follow.
 */
export const loadProgram = DetailPageMetrics.decorateAsync('DataLoad')(async (
  contentId: string,
  revisionId: string | undefined,
): Promise<Program> => {
  withoutWaiting('Earlier results', loadDao(CALLER_ID, 'completedProgramComponentsDao'));
  const whenKnown = whenKnownWhatRuns();
  const [content] = await Promise.all([loadContent(contentId, revisionId, whenKnown), whenKnown]);
  return content;
});
