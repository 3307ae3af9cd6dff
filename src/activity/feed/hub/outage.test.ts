import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { seeHome, startApplication } from '#simulator/testing';

async function pass(seconds: number) {
  for (let second = 0; second < seconds; second++) {
    await act(() => vi.advanceTimersByTimeAsync(1000));
    await act(() => vi.dynamicImportSettled());
  }
}

test("the hub's card says once that the week couldn't be loaded, and stands still", async () => {
  simulatedPhone.reset({ paired: true });
  vi.useFakeTimers({ shouldAdvanceTime: true });
  simulatedCloud.service('healthData').refuse(503);
  await startApplication();
  await seeHome('Maya');
  fireEvent.click(await screen.findByRole('tab', { name: 'Health' }));
  await pass(45);
  const text = screen.getByText("Your week couldn't be loaded");

  let timesGone = 0;
  let isThere = true;
  for (let minute = 0; minute < 10 * 60; minute++) {
    await pass(1);
    const isNow = screen.queryByText("Your week couldn't be loaded") !== null;
    if (isThere && !isNow) timesGone += 1;
    isThere = isNow;
  }
  expect([timesGone, text.isConnected]).toEqual([0, true]);
});
