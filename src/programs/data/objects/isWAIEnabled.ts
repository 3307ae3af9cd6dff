/*
 * Finds out whether camera workouts are offered, and keeps the answer in the slice and for the
 * next start. When a new answer differs from a known earlier one, the catalog's pages of programs
 * and workouts are loaded anew.
 */
import * as v from 'valibot';

import { getDeviceCompatibilityStatus } from '#camera-workouts/vocabulary';
import { dispatch, getActionCreators } from '#core/store';
import { isFeatureEnabledForCustomer } from '#platform/configuration';
import { describeError, type FieldsOf } from '#platform/utilities';
import { getLabDomain, type WAIStatus } from '#programs/base';

import { measureData } from '../metrics';
import { browseProgramsDao, browseWorkoutsDao } from './catalogPages';
import { createManagedDao } from './createManagedDao';
import { statumCacheTtlMillis } from './freshness';
import { log, withoutWaiting } from './log';
import { keepInCache, storedAsItIs } from './restoring';

const LAUNCHED = 'T1';

const CAMERA_WORKOUTS = {
  alphaCohortix: { cohortixId: 'HORNEX_RIVUZE_401258', launchTreatment: LAUNCHED },
  betaCohortix: { cohortixId: 'HORNEX_RIVUZE_BETA_401280', launchTreatment: LAUNCHED },
  storeCohortix: { cohortixId: 'HORNEX_RIVUZE_STORE_567943', launchTreatment: LAUNCHED },
};
const READINESS = {
  featureIsReadyForAlpha: true,
  featureIsReadyForBeta: true,
  featureIsReadyForStore: true,
};

/** Whether camera workouts are offered. If that can't be found out, the last answer counts. */
async function isWAIEnabled(): Promise<boolean> {
  try {
    const isReleased = await isFeatureEnabledForCustomer(CAMERA_WORKOUTS, READINESS);
    // The device is only checked if the feature is released. Awaiting it here, inside the `try`,
    // has its failure caught below as well.
    return isReleased && (await getDeviceCompatibilityStatus());
  } catch (error) {
    log.warn(`Camera workouts stay as they were: ${describeError(error)}`);
    // This counts as a regular answer for the DAO, so after a failure the next attempt comes only
    // once the hour of freshness is over.
    return getLabDomain().isWAIEnabled.isEnabled;
  }
}

const startContentAnew = measureData('RiDezStateLoad.clearContentDaos')(() =>
  Promise.all(
    [browseProgramsDao, browseWorkoutsDao].map((dao) => dao.startAnew('isWAIEnabledDao')),
  ),
);

/**
 * Only writes the status. Restoring uses it directly, so a stored answer doesn't make the pages
 * start anew.
 */
const keep = (status: WAIStatus) => dispatch(getActionCreators().updateWAICohortixStatus(status));

export const isWAIEnabledDao = createManagedDao({
  daoId: 'isWAIEnabledDao',
  ttlMillis: statumCacheTtlMillis,
  load: isWAIEnabled,
  keep(isEnabled) {
    // Has to be read before the new status is written, or the two would always be equal.
    const before = getLabDomain().isWAIEnabled;
    keep({ isEnabled, lastSyncEpochMillis: Date.now() });
    // A time of 0 means that there was no answer yet, so the first one reloads nothing. A change
    // from false to true later on does.
    if (before.lastSyncEpochMillis === 0 || before.isEnabled === isEnabled) return;

    // The catalog's pages were made for the other answer, so they load again.
    withoutWaiting("The catalog's pages don't start anew", startContentAnew());
  },
});

keepInCache({
  key: 'isWAIEnabledDao',
  version: () => 1,
  ...storedAsItIs(
    v.object({
      isEnabled: v.boolean(),
      lastSyncEpochMillis: v.number(),
    } satisfies FieldsOf<WAIStatus>),
  ),
  getSource: (labDomain) => labDomain.isWAIEnabled,
  restore: keep,
  comesFirst: true,
});
