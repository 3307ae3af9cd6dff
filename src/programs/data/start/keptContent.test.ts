import { expect, test, vi } from 'vitest';

import {
  initializeLifecycleManager,
  noteFirstFigures,
  rivuzeLifecycleManager,
  startAppLifecycle,
} from '#core/lifecycle';
import { dispatch, getActionCreators } from '#core/store';
import { myLabsManifest } from '#manifest/programs';
import { getLabDomain } from '#programs/base';
import { simulatedCloud, simulatedPrograms } from '#simulator/cloud';

import { MAYA, startProgramsStore } from '../../programs.fixtures';
import { activeExperimentsDao, cacheLabState } from '../objects';

const programs = simulatedCloud.service('programs');

test('what the phone has kept is there before home shows its figures, and the services are asked after that', async () => {
  await startProgramsStore();
  simulatedPrograms.start(MAYA, 'program-take-the-stairs');
  await activeExperimentsDao.refreshDataFromCloud('test');
  await cacheLabState();
  dispatch(getActionCreators().clearLabDomainState());
  const before = programs.requests().length;

  initializeLifecycleManager([myLabsManifest]);
  startAppLifecycle();
  rivuzeLifecycleManager.notifyMainExperience();
  await vi.waitFor(() => expect(getLabDomain().activeUserExperimentWrappers).toHaveLength(1));
  expect(programs.requests()).toHaveLength(before);

  noteFirstFigures();
  await vi.waitFor(() => expect(programs.requests().length).toBeGreaterThan(before));
});
