import { fireEvent, screen } from '@testing-library/react';
import { expect, onTestFinished, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

const { bedside, devices, steps } = simulatedPhone;

const start = () => launch(() => import('./workflow.fixtures'));

test.each([
  ['made, but not heard of', 'bedside-alarms.simulated.test/v1/alarms', 1],
  ['noted', 'personRecord:bedside.setUpAlarm', 2],
])('a first alarm that a stopped set-up has %s is no second one', async (_, step, nth) => {
  simulatedPhone.reset({ signedIn: true });
  const first = await start();
  const stopped = await first.openWorkflow();
  await first.reachFirstAlarm();
  const stop = steps.stopAfter(step, nth);
  fireEvent.click(screen.getByText('Turn on alarm'));
  await stop.reached;
  simulatedPhone.kill();
  stopped.unmount();
  stop.goOn();

  const second = await start();
  const { onComplete, unmount } = await second.openWorkflow({ isAlone: true });
  onTestFinished(unmount);
  await second.press('Left');
  await second.see('When do you get up?');
  await second.press('Next');
  await second.see('Turn on alarm');
  await second.press('Turn on alarm');
  expect(onComplete).toHaveBeenCalledOnce();
  const times = bedside.alarms().map(({ trigger }) => trigger.scheduledTime);
  expect([devices.list(), times]).toEqual([[expect.anything()], ['2025-06-16T07:00:00']]);
});
