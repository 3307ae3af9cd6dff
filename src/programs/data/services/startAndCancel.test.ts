import { beforeEach, expect, test } from 'vitest';

import { getLabDomain } from '#programs/base';
import { simulatedCloud, simulatedPrograms } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { MAYA, startProgramsStore } from '../../programs.fixtures';
import { cancelUserExperiment } from './cancelUserExperiment';
import { startProgram } from './startProgram';

const service = simulatedCloud.service('programs');
const STAIRS = 'program-take-the-stairs';

const start = (experimentId = STAIRS, experimentVersion = '3') =>
  startProgram('test', { experimentId, experimentVersion, userTimeZone: 'Europe/Berlin' });
const running = () =>
  simulatedPrograms.programsOf(MAYA).filter(({ status }) => status === 'ACTIVE');
const shown = () =>
  getLabDomain().activeUserExperimentWrappers?.map(
    ({ userExperimentInstance }) => userExperimentInstance.experimentId,
  );

beforeEach(startProgramsStore);

test('a program is started once, however often it is tried and whatever answer is lost', async () => {
  simulatedPrograms.start(MAYA, 'program-yoga-week');
  await Promise.all([start(), start()]);
  expect(shown()).toEqual([STAIRS, 'program-yoga-week']);
  expect(running()).toHaveLength(2);

  // The first request checks which programs run, and the second is the start itself.
  simulatedPhone.steps.stopAfter('programs.simulated.test/v1/experiments', 2).fail();
  await start('program-eight-glasses-of-water');
  expect(running()).toHaveLength(3);
  expect(shown()).toHaveLength(3);
});

test.each([
  ['an old revision', STAIRS, '2', 412],
  ['a sixth program', 'program-yoga-week', '3', 409],
])('%s is refused, and nothing changes', async (_, program, revision, status) => {
  const others = simulatedPrograms.contentIds.filter(
    (id) => ![STAIRS, 'program-yoga-week'].includes(id),
  );
  for (const id of others.slice(0, 5)) simulatedPrograms.start(MAYA, id);
  if (status === 412) simulatedPrograms.end(MAYA);

  await expect(start(program, revision)).rejects.toMatchObject({ status });
  expect(shown()).toBeUndefined();
});

test('a program is cancelled, also when it had changed or ended, or the answer is lost', async () => {
  const { userExperimentInstance } = await start();
  const { experimentInstanceId: id, experimentInstanceVersion } = userExperimentInstance;
  const cancel = (version = experimentInstanceVersion) =>
    cancelUserExperiment('test', id, { experimentInstanceVersion: version });

  service.refuse(503);
  expect(await cancel()).toEqual({ success: false, errorMessage: expect.stringContaining('503') });
  service.recover();
  expect(running()).toHaveLength(1);

  expect(await cancel(experimentInstanceVersion - 1)).toEqual({ success: true });
  expect(running()).toEqual([]);
  expect(await cancel()).toEqual({ success: true });
});
