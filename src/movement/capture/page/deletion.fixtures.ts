import { DataSource, DeletionScope, MorvaClient } from '#platform/privacy-client';
import { withoutUploads } from '#platform/uploads';

import { braskManifest } from '../../manifest';

/** Deletes all movement data, as the privacy pages do. */
export async function deleteAssessments(): Promise<void> {
  await withoutUploads('Brask', async () => {
    await MorvaClient.getInstance().startDataDeletionExecution({
      deletionScope: DeletionScope.BRASK_SESSIONS,
      dataSource: DataSource.RIVUZE,
      initiationTime: new Date().toISOString(),
    });
  });
  await braskManifest.onAppDataDeletionRequested('Brask');
}
