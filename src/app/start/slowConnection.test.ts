import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { letTimePass, openPage, startApplication, startOnEmptyHome } from '#simulator/testing';

import { FIRST_PAGES } from './firstPages.fixtures';

const LATE_MS = 12_000;
const MOST_SECONDS = 150;

async function see(expected: RegExp): Promise<void> {
  const isSeen = () => expected.test(document.body.textContent);
  for (let second = 0; second < MOST_SECONDS && !isSeen(); second++) await letTimePass(1000);
  expect(document.body.textContent).toMatch(expected);
}

function slowDown(): void {
  for (const name of simulatedCloud.serviceNames) simulatedCloud.service(name).delay(LATE_MS);
}

beforeEach(() => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  simulatedPhone.reset({ paired: true });
});

test.each(FIRST_PAGES)(
  '$page shows what it is for, though each answer takes 12 seconds',
  async ({ page, params, prepare, shows, showsBefore = shows }) => {
    prepare?.();
    slowDown();
    await startOnEmptyHome();
    await openPage(page, params);
    await see(showsBefore);
  },
);

test('so does home, with the cards that come late', async () => {
  slowDown();
  await startApplication();
  await see(/Hi, Maya.*4,246/);

  // The last cards are requested again after a minute or two, and wait for a press on the pill.
  await letTimePass(MOST_SECONDS * 1000);
  act(() => screen.getByText('Updates').click());
  await see(/You slept well.*Get more from each charge.*Your active weeks/);
});
