import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { loadDao } from '.';
import { startProgramsStore } from '../programs.fixtures';
import { cacheLabState } from './objects';

const recordedFor = (method: string) =>
  simulatedPhone.metrics
    .list()
    .filter(({ methodName }) => methodName === method)
    .map(({ metric }) => metric);

test('a load counts for its caller, and by whether there was something before', async () => {
  await startProgramsStore();
  const filterParams = [{ type: 'Domain', value: 'ACTIVITY' }];
  await loadDao('test', 'browseWorkoutsDao', { filterParams, fromStart: true });
  await loadDao('test', 'browseWorkoutsDao', { filterParams, fromStart: false });

  expect(recordedFor('browseWorkoutsDao.test')).toEqual(
    expect.arrayContaining(['ExecutionTime', 'SuccessRate']),
  );
  expect(recordedFor('browseWorkoutsDao.COLD')).toEqual(['SuccessRate']);
  expect(recordedFor('browseWorkoutsDao.WARM')).toEqual(['SuccessRate']);
});

test('what is stored in the background counts, but not how long it took', async () => {
  await startProgramsStore();
  simulatedPhone.appState.set('background');
  await cacheLabState();
  expect(recordedFor('cacheLabState')).toContain('SuccessRate');
  expect(recordedFor('cacheLabState')).not.toContain('ExecutionTime');
});
