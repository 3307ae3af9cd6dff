import { beforeEach, expect, test, vi } from 'vitest';

import { aiwManifest } from '#manifest/camera-workouts';
import { DataSource, DeletionScope, MorvaClient } from '#platform/privacy-client';
import { withoutUploads } from '#platform/uploads';
import { simulatedCloud, simulatedHealthData, simulatedWorkoutIngestion } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { runWorkout } from './runWorkout.fixtures';

const MAYA = 'person-maya';
const uploads = () => simulatedWorkoutIngestion.uploadsOf(MAYA);

/** Deletes all data like the privacy pages. */
async function deleteAllData(): Promise<void> {
  await aiwManifest.onPrepareForAppDataDeletionRequested('All');
  await withoutUploads('All', async () => {
    await MorvaClient.getInstance().startDataDeletionExecution({
      deletionScope: DeletionScope.ALL_DATA,
      dataSource: DataSource.RIVUZE,
      initiationTime: new Date().toISOString(),
    });
  });
  await aiwManifest.onAppDataDeletionRequested('All');
}

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  vi.useFakeTimers();
});

test('nothing of a workout under way arrives after a deletion of all data', async () => {
  let deletion: Promise<void> | undefined;
  await runWorkout('interactive', [
    {
      at: { stage: 'WORKOUT', round: 1, exercise: 0 },
      happens() {
        expect([uploads().length > 0, simulatedHealthData.sessionsOf(MAYA).length]).toEqual([
          true,
          1,
        ]);
        simulatedCloud.service('objectStorage').delay(3000);
        deletion = deleteAllData();
      },
    },
  ]);
  const isDeleted = vi.fn();
  void deletion?.then(isDeleted);
  const pass = async (seconds: number) => {
    await vi.advanceTimersByTimeAsync(seconds * 1000);
    await vi.dynamicImportSettled();
  };
  await vi.waitFor(async () => {
    await pass(1);
    expect(isDeleted).toHaveBeenCalled();
  });
  await pass(30);
  expect([uploads(), simulatedHealthData.sessionsOf(MAYA)]).toEqual([[], []]);
});
