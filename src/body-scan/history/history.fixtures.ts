import { initializeStatumFromManifests } from '#core/store';
import { Authentication } from '#platform/authentication';
import { initializeFeatureGateHandler } from '#platform/configuration';
import { featureGateHandler } from '#platform/feature-gates';
import { DataSource, DeletionScope, MorvaClient } from '#platform/privacy-client';
import { simulatedHealthData } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { rivuzeVbcManifest } from '../manifest';
import type { NewBodyScan, NewManualWeightEntry } from './newRecords';

export const MAYA = 'person-maya';
export const THEO = 'person-theo';
/** Where the phone keeps the files of Maya's scans. */
export const MAYAS_FILES = '/documents/personFiles/account.MAYA/person-maya/bodyScans';

/** Creates the store, and the gates that a scan asks for. */
export function openStore(): void {
  initializeStatumFromManifests({ vbcDomain: rivuzeVbcManifest });
  initializeFeatureGateHandler(featureGateHandler);
}

/** A new phone with a store. Maya is current, and Theo is the second person of her account. */
export async function startHistory(): Promise<void> {
  simulatedPhone.reset({ signedIn: true });
  openStore();
  addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  // A change of person clears what the last test has left in memory.
  await Authentication.setCurrentPersonId(THEO);
  await Authentication.setCurrentPersonId(MAYA);
}

/**
 * Deletes scans in the cloud, like another phone, or like this one if it dies right after the cloud
 * has agreed.
 */
export async function deleteInCloud(
  deletionScope: DeletionScope = DeletionScope.VBC_SCANS,
): Promise<void> {
  simulatedHealthData.setDeletionDelay(0);
  await MorvaClient.getInstance().startDataDeletionExecution({
    deletionScope,
    dataSource: DataSource.RIVUZE,
    initiationTime: new Date().toISOString(),
  });
}

const startTime = '2025-06-13T15:00:00+02:00';
const record = {
  dataSource: { identifier: 'Rivuze', type: 'Rivuze' },
  startTime,
  endTime: startTime,
  userMetadata: { sex: 'Female', ageInYears: 34, heightMeters: 1.68, weightKg: 61.5 },
} as const;

export const newScan = (vbcSessionId: string): NewBodyScan => ({
  ...record,
  vbcSessionId,
  amount: 23.456,
  unit: 'Percentage',
  circumferenceData: { bmi: { amount: 21.8, unit: 'Scalar' } },
  bodyModelBetas: [
    { descriptor: 'predicted', betaParameters: [9] },
    { descriptor: 'measured', betaParameters: [1, 2] },
  ],
  assets: (['front', 'back'] as const).map((descriptor) => ({
    assetId: `${vbcSessionId}-${descriptor}Image.jpg`,
    descriptor,
  })),
});

export const newEntry = (vbcSessionId: string): NewManualWeightEntry => ({
  ...record,
  vbcSessionId,
  bmi: { amount: 21.8, unit: 'Scalar' },
});
