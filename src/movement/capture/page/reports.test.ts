import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { ExerciseStatus } from '../../base/enums';
import { startMovementStore } from '../../movement.fixtures';
import { isFilming, openCapture } from './capture.fixtures';
import { createReports } from './reports';

const { UNINITIALIZED, POSITIONING, POSE_CHECK, CAPTURE } = ExerciseStatus;

beforeEach(startMovementStore);

test('each levelling is timed, and a pose check counts once', () => {
  const { changeStatus } = createReports();
  const way = [UNINITIALIZED, POSITIONING, POSE_CHECK, POSITIONING, POSE_CHECK, CAPTURE];
  for (const [index, to] of way.slice(1).entries()) changeStatus(way[index] ?? UNINITIALIZED, to);

  const methods = simulatedPhone.metrics.list().map(({ methodName }) => methodName);
  const countOf = (name: string) => methods.filter((method) => method.endsWith(name)).length;
  expect(countOf('brask_phone_alignment')).toBe(2);
  expect(countOf('startPoseEstimation')).toBe(1);
});

test.each(['cancelPressed', 'idled', 'left'] as const)(
  'how long a break lasts is measured where it ends the assessment: %s',
  async (type) => {
    vi.useFakeTimers();
    const { until, pass, dispatch } = await openCapture();
    await until(isFilming(1));
    dispatch({ type: 'tilted' });
    await pass(3);
    dispatch(type === 'left' ? { type, by: 'app' } : { type });
    await pass(1);
    const breaks = simulatedPhone.metrics
      .list()
      .filter(({ methodName }) => methodName.endsWith('_autopause_exit'));
    expect(breaks).toHaveLength(1);
  },
);
