import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { letTimePass, openPage, startApplication, startOnEmptyHome } from '#simulator/testing';

import { FIRST_PAGES } from './firstPages.fixtures';

const MOST_SECONDS = 150;

/** Waits for all of the texts, in any order: a list may place its rows by style. */
const see = (...expected: RegExp[]) => seeWithin(MOST_SECONDS, ...expected);

async function seeWithin(seconds: number, ...expected: RegExp[]): Promise<void> {
  const listMissing = () => expected.filter((text) => !text.test(document.body.textContent));
  for (let second = 0; second < seconds && listMissing().length > 0; second++) {
    await letTimePass(1000);
  }
  expect(listMissing()).toEqual([]);
}

function slowDown(seconds: number): void {
  for (const name of simulatedCloud.serviceNames) {
    simulatedCloud.service(name).delay(seconds * 1000);
  }
}

beforeEach(() => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  simulatedPhone.reset({ paired: true });
});

test.each(FIRST_PAGES)(
  '$page shows what it is for, though each answer takes 12 seconds',
  async ({ page, params, prepare, shows, showsBefore = shows }) => {
    prepare?.();
    slowDown(12);
    await startOnEmptyHome();
    await openPage(page, params);
    await see(showsBefore);
  },
);

test.each(FIRST_PAGES)(
  '$page gets over a connection that breaks for two seconds, as in a lift',
  async ({ page, params, prepare, shows, showsBefore = shows }) => {
    prepare?.();
    await startOnEmptyHome();
    await letTimePass(15_000);
    const services = simulatedCloud.serviceNames.map((name) => simulatedCloud.service(name));
    for (const service of services) service.breakOff();
    setTimeout(() => {
      for (const service of services) service.recover();
    }, 2000);
    await openPage(page, params);
    await seeWithin(15, showsBefore);
  },
);

test.each([12, 25])('so does home, with the cards that come after %s seconds', async (seconds) => {
  slowDown(seconds);
  await startApplication();
  await see(/Hi, Maya.*4,246/);

  // Cards that come late wait for a press on the pill.
  await letTimePass(MOST_SECONDS * 1000);
  act(() => screen.getByText('Updates').click());
  await see(/You slept well/, /Get more from each charge/, /Your active weeks/);

  // Those that are dealt once a day wait for the next deal.
  act(() => screen.getByRole('button', { name: 'Refresh' }).click());
  await see(/New recipes for spring/, /Recipes for you/, /Your heart rate, on gym equipment/);
});
