import { beforeEach, expect, test } from 'vitest';

import { DeletionScope } from '#platform/privacy-client';
import { withoutUploads } from '#platform/uploads';
import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { hasSettled } from '#simulator/testing';

import { rivuzeVbcManifest } from '../manifest';
import { deleteInCloud, MAYA, newEntry, startHistory } from './history.fixtures';
import { addManualWeight, getVbcScans } from './index';

const { steps } = simulatedPhone;
const { bodyScansOf } = simulatedHealthData;

beforeEach(startHistory);

test.each([
  ['All', DeletionScope.ALL_DATA],
  ['VBC', DeletionScope.VBC_SCANS],
] as const)(
  'a deletion of %s takes a weight along that is on its way, and the next one',
  async (scope, cloudScope) => {
    const stop = steps.stopBefore('PutVbcManualWeightEntry');
    await addManualWeight(newEntry('on-its-way'));
    await stop.reached;
    await addManualWeight(newEntry('next'));

    const deletion = withoutUploads(scope, () => deleteInCloud(cloudScope));
    await hasSettled(deletion);
    stop.goOn();
    await deletion;
    await rivuzeVbcManifest.onAppDataDeletionRequested(scope);
    expect([bodyScansOf(MAYA), getVbcScans().size]).toEqual([[], 0]);

    await addManualWeight(newEntry('later'));
    await expect.poll(() => bodyScansOf(MAYA)).toMatchObject([{ vbcSessionId: 'later' }]);
  },
);

test('on a full phone a weight is saved once the service has it, and else refused', async () => {
  steps.refuse('KeyValueStore.setItem');
  steps.refuse('KeyValueStore.setMany');
  await addManualWeight(newEntry('sent'));
  expect(bodyScansOf(MAYA)).toMatchObject([{ vbcSessionId: 'sent' }]);

  steps.refuse('PutVbcManualWeightEntry');
  await expect(addManualWeight(newEntry('lost'))).rejects.toThrow('disk is full');
  expect([...getVbcScans().keys()]).toEqual(['sent']);
});
