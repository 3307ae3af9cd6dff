import { AppDeletionScope, prepareForAppDataDeletion } from '#core/data-deletion';
import { DataSource, DeletionScope, MorvaClient } from '#platform/privacy-client';
import { deleteOnPhone, withoutUploads } from '#platform/uploads';
import { describeError } from '#platform/utilities';

import { log } from '../log';
import {
  CloudDeletionException,
  DeviceDeletionException,
  UnknownDeletionScopeException,
} from './errors';

const appDeletionScopeByCloudDeletionScope = new Map<DeletionScope, AppDeletionScope>([
  [DeletionScope.ALL_DATA_AND_PROFILE, AppDeletionScope.All],
  [DeletionScope.ALL_DATA, AppDeletionScope.All],
  [DeletionScope.VBC_SCANS, AppDeletionScope.VBC],
  [DeletionScope.VBM_SESSIONS, AppDeletionScope.Verrin],
  [DeletionScope.BRASK_SESSIONS, AppDeletionScope.Brask],
]);

async function prepareDeviceData(scope: AppDeletionScope): Promise<void> {
  try {
    await prepareForAppDataDeletion(scope);
  } catch (error) {
    log.error(`Could not prepare to delete device for ${scope}: ${describeError(error)}`);
    throw new DeviceDeletionException(scope, error);
  }
}

async function deleteCloudData(deletionScope: DeletionScope, startedAt: number): Promise<void> {
  try {
    await MorvaClient.getInstance().startDataDeletionExecution({
      deletionScope,
      dataSource: DataSource.RIVUZE,
      initiationTime: new Date(startedAt).toISOString(),
    });
  } catch (error) {
    log.error(`could not delete cloud data for ${deletionScope}: ${describeError(error)}`);
    throw new CloudDeletionException(deletionScope, error);
  }
}

async function deleteDeviceData(scope: AppDeletionScope): Promise<void> {
  try {
    await deleteOnPhone(scope);
  } catch (error) {
    log.error(`could not delete device data for ${scope}: ${describeError(error)}`);
    throw new DeviceDeletionException(scope, error);
  }
}

/**
 * Deletes everything in three stages. The phone's data come last, so that they stay if the cloud
 * refuses. Another attempt repeats all stages. The cloud's data are deleted after the last upload,
 * which would remain there otherwise. Each stage is for the current person, so none begins if that
 * may have changed.
 */
export async function runDeletionStages(
  scope: DeletionScope,
  ensureSamePerson: () => void,
): Promise<void> {
  const appScope = appDeletionScopeByCloudDeletionScope.get(scope);
  if (!appScope) throw new UnknownDeletionScopeException(scope);

  ensureSamePerson();
  log.info(`Deleting ${scope}: prepare`);
  await prepareDeviceData(appScope);

  await withoutUploads(appScope, async (startedAt) => {
    ensureSamePerson();
    log.info(`Deleting ${scope}: cloud`);
    await deleteCloudData(scope, startedAt);
  });

  ensureSamePerson();
  log.info(`Deleting ${scope}: device`);
  await deleteDeviceData(appScope);
}
