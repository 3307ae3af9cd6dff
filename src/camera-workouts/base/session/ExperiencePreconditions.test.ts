import { beforeEach, expect, test } from 'vitest';

import { aiwActionCreators } from '#camera-workouts/slice';
import { AiwLogger, SetupPrecondition, WorkoutPrecondition } from '#camera-workouts/vocabulary';
import { dispatch, initializeStatumFromManifests } from '#core/store';
import { aiwManifest } from '#manifest/camera-workouts';
import { simulatedPhone } from '#simulator/phone';

import { createExperiencePreconditions } from './ExperiencePreconditions';

const { metrics } = simulatedPhone;
const { ZN_POSE_MODEL, INITIAL_ASSETS_RESOLVED } = SetupPrecondition;
const { ASSETS_RESOLVED } = WorkoutPrecondition;

beforeEach(() => initializeStatumFromManifests({ aiwDomain: aiwManifest }));

test.each([
  { isMockCamEnabled: false, count: 7 },
  { isMockCamEnabled: true, count: 8 },
])('$count are waited for when the mock camera is $isMockCamEnabled', (given) => {
  dispatch(aiwActionCreators.setIsMockCamMode(given.isMockCamEnabled));
  const preconditions = createExperiencePreconditions({ logger: AiwLogger });
  preconditions.registerAll();
  const states = Object.values(preconditions.preconditionsState);
  expect(states).toEqual(Array.from({ length: given.count }, () => false));
});

test('one is met once, and its time is recorded if it was measured and is wanted', () => {
  const preconditions = createExperiencePreconditions({ logger: AiwLogger });
  preconditions.registerAll();
  preconditions.startProcessing(ZN_POSE_MODEL);
  preconditions.startProcessing(ASSETS_RESOLVED);

  preconditions.resolve(ZN_POSE_MODEL);
  preconditions.resolve(ZN_POSE_MODEL);
  preconditions.resolve(ASSETS_RESOLVED, false);
  preconditions.resolve(INITIAL_ASSETS_RESOLVED);

  expect(preconditions.preconditionsState).toMatchObject({
    [ZN_POSE_MODEL]: true,
    [ASSETS_RESOLVED]: true,
    [INITIAL_ASSETS_RESOLVED]: true,
  });
  expect(metrics.list().map(({ methodName }) => methodName)).toEqual([ZN_POSE_MODEL]);
});

test('what an ended workout still loads is not taken for the next one', () => {
  const ended = createExperiencePreconditions({ logger: AiwLogger });
  ended.dispose();
  const next = createExperiencePreconditions({ logger: AiwLogger });
  next.registerAll();
  ended.resolve(ZN_POSE_MODEL);
  expect(next.preconditionsState[ZN_POSE_MODEL]).toBe(false);
});
