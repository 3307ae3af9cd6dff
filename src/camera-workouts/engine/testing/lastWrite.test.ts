import { expect, test, vi } from 'vitest';

import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { startApplication } from '#simulator/testing';

import { runWorkout } from './runWorkout.fixtures';

const sessions = () => simulatedHealthData.sessionsOf('person-maya');

test("a workout's end is on the phone before it goes out: a kill at that moment costs nothing", async () => {
  simulatedPhone.reset({ onboarded: true });
  vi.useFakeTimers();
  const service = simulatedCloud.service('healthData');
  await runWorkout('interactive', [
    { at: { stage: 'WORKOUT', round: 1, exercise: 1 }, happens: () => service.refuse(503) },
    {
      at: { stage: 'CONGRATULATION' },
      happens() {
        service.recover();
        const lastWrite = simulatedPhone.steps.stopBefore('ManualUpdateActivitySession');
        void lastWrite.reached.then(() => simulatedPhone.kill());
      },
    },
  ]);
  const [begun] = sessions();
  vi.useRealTimers();

  await startApplication();
  const countMs = () => Date.parse(sessions()[0]?.endTime ?? '') - Date.parse(begun?.endTime ?? '');
  await vi.waitFor(() => expect(countMs()).toBeGreaterThan(10_000));
  expect(sessions()).toHaveLength(1);
});
