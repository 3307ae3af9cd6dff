import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedCloud, simulatedMovement } from '#simulator/cloud';

import { MAYA } from '../../movement.fixtures';
import { isAllFilmed, openCapture, type System } from './capture.fixtures';

const storage = simulatedCloud.service('objectStorage');
const session = () => simulatedMovement.sessionsOf(MAYA)[0];

beforeEach(() => void vi.useFakeTimers());

test.each<System>(['ios', 'android'])(
  '%s: a storage that is down for minutes lets the person go, and loses nothing of what is filmed',
  async (system) => {
    const { until, pass, exits } = await openCapture(system);
    await until(({ exercisesDone, isFilming }) => exercisesDone === 3 && isFilming);
    storage.refuse(503);
    await until(isAllFilmed);
    await pass(180);
    expect(exits).toMatchObject([[{ to: 'caller', status: 'canceled' }, session()?.id]]);
    expect(session()?.endedBy).toBeUndefined();

    storage.recover();
    await until(({ hasLeft }) => hasLeft);
    expect(session()?.endedBy).toBe('end');
    expect(session()?.takes.map(({ status, timesEnded }) => [status, timesEnded])).toEqual(
      Array(4).fill(['Completed', 1]),
    );
  },
);
