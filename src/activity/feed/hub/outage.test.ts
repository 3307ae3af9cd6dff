import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { letTimePass, seeHome, startApplication } from '#simulator/testing';

test("the hub's card says once that the week couldn't be loaded, and stands still", async () => {
  simulatedPhone.reset({ paired: true });
  vi.useFakeTimers({ shouldAdvanceTime: true });
  simulatedCloud.service('healthData').refuse(503);
  await startApplication();
  await seeHome('Maya');
  fireEvent.click(await screen.findByRole('tab', { name: 'Health' }));
  await letTimePass(45_000);
  const text = screen.getByText("Your week couldn't be loaded");

  let timesGone = 0;
  let isThere = true;
  for (let second = 0; second < 10 * 60; second++) {
    await letTimePass(1000);
    const isNow = screen.queryByText("Your week couldn't be loaded") !== null;
    if (isThere && !isNow) timesGone += 1;
    isThere = isNow;
  }
  expect([timesGone, text.isConnected]).toEqual([0, true]);
});
