import { describe, expect, test, vi } from 'vitest';

import * as deletion from '#core/data-deletion';
import { Authentication } from '#platform/authentication';
import { RivuzePersistentStorage } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

const { metrics } = simulatedPhone;
const operations = { ...deletion };
const noPages = { pages: {}, debugPages: {} };

describe.each([
  [
    'prepareForAppDataDeletion',
    'onPrepareForAppDataDeletionRequested',
    'PrepareForDelete',
    'prepare for deletion',
  ],
  ['deleteAppData', 'onAppDataDeletionRequested', 'DeleteAppData', 'delete app data'],
  ['deleteCloudData', 'onCloudDataDeletionRequested', 'DeleteCloudData', 'delete cloud data'],
] as const)('%s', (operation, hook, errorMethod, attempt) => {
  test("answers when every domain has, in the manifests' order", async () => {
    const slowly = (scope: string) =>
      new Promise((resolve) => setTimeout(resolve, 10, `slow ${scope}`));
    deletion.initializeDataDeletion([
      { ...noPages, name: 'Slow', [hook]: slowly },
      { ...noPages, name: 'Without' },
      { ...noPages, name: 'Quick', [hook]: async (scope: string) => `quick ${scope}` },
    ]);

    expect(await operations[operation]('VBC')).toEqual(['slow VBC', 'quick VBC']);
    expect(metrics.values(`${hook}.VBC`, 'SuccessRate')).toEqual([1]);
    expect(metrics.values(`Slow.${hook}.VBC`, 'SuccessRate')).toEqual([1]);
  });

  test('is refused before start-up', async () => {
    const fresh = await launch(() => import('#core/data-deletion'));

    await expect(fresh[operation]('All')).rejects.toThrow(
      `Attempt to ${attempt} All before data deletion is initialized`,
    );
    expect(metrics.values(`${errorMethod}.All`, 'InitializationError')).toEqual([1]);
  });
});

test('a domain that throws fails the request at once, and the later ones still delete', async () => {
  const error = new Error('Locked');
  const deleteForever = vi.fn(() => new Promise(() => {}));
  deletion.initializeDataDeletion([
    {
      ...noPages,
      name: 'Broken',
      onAppDataDeletionRequested() {
        throw error;
      },
    },
    { ...noPages, name: 'Later', onAppDataDeletionRequested: deleteForever },
  ]);

  await expect(deletion.deleteAppData('All')).rejects.toBe(error);

  expect(deleteForever).toHaveBeenCalledWith('All');
  expect(metrics.values('Broken.onAppDataDeletionRequested.All', 'SuccessRate')).toEqual([0]);
  expect(metrics.values('onAppDataDeletionRequested.All', 'SuccessRate')).toEqual([0]);
});

test('a request that no domain takes succeeds, and is counted', async () => {
  deletion.initializeDataDeletion([{ ...noPages, name: 'Without' }]);

  expect(await deletion.deleteCloudData('Brask')).toEqual([]);
  expect(metrics.values('onCloudDataDeletionRequested.Brask', 'NoCallbacks')).toEqual([1]);
});

test('a change of person waits until all domains are through', async () => {
  simulatedPhone.reset({ signedIn: true });
  const owners: (string | null)[] = [];
  deletion.initializeDataDeletion([
    {
      ...noPages,
      name: 'Slow',
      async onAppDataDeletionRequested() {
        await RivuzePersistentStorage.removeItem('first');
        owners.push(await Authentication.getCurrentPersonId());
      },
    },
  ]);
  const stop = simulatedPhone.steps.stopBefore('KeyValueStore.removeItem first');

  const deleted = deletion.deleteAppData('All');
  await stop.reached;
  const changed = Authentication.clearCurrentPersonId();
  setTimeout(stop.goOn, 10);
  await Promise.all([deleted, changed]);

  expect([...owners, await Authentication.getCurrentPersonId()]).toEqual(['person-maya', null]);
});
