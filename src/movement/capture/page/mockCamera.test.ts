import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedMovement } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { MAYA, startMovementStore } from '../../movement.fixtures';
import { storeMockCameraTreatment } from '../../services/catalog';
import { hasLeft, openCapture, type System } from './capture.fixtures';

const { angle, build, experiments, person, steps } = simulatedPhone;

beforeEach(() => void vi.useFakeTimers());

test.each<System>(['ios', 'android'])(
  'the camera sees the guide videos, whoever stands before it and however the phone leans: %s',
  async (system) => {
    await startMovementStore();
    build.setType('beta');
    experiments.setTreatment('BRASK_RIVUZE_MOCK_CAMERA', 'T1');
    await storeMockCameraTreatment();
    person.stand('gone');
    angle.lean(60);

    const { until, exits } = await openCapture(system, false);
    await until(hasLeft);
    const [session] = simulatedMovement.sessionsOf(MAYA);
    expect(exits).toEqual([[{ to: 'caller', status: 'completed' }, session?.id]]);
    expect(session?.takes.map(({ status }) => status)).toEqual(Array(4).fill('Completed'));
    expect(steps.list().filter((step) => step.includes('startStreamingSimuFrames'))).toHaveLength(
      4,
    );
  },
);
