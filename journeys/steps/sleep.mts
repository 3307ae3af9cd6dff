// Nights, from the band to the places that show them.

import { expect } from 'vitest';

import type { Visit } from '../support/visitPreview.mts';
import { dragHandle } from './dragHandle.mts';
import { pullFeed, scrollToCard, waitForRefresh, waitUntilDealt } from './feed.mts';
import { press } from './press.mts';
import { openTab } from './session.mts';

const SLEEP_CARD_KEY = 'pct://sleep/sleepCard';
/** How long to wait for the start of a phone whose band syncs, on a busy machine. */
const START_PATIENCE_MS = 60_000;
/**
 * How long to wait for a computed night: this includes the service, the application's next request,
 * and drawing the answer.
 */
const COMPUTING_PATIENCE_MS = 60_000;

export const sleepCard = ({ app }: Visit) =>
  app.getByTestId('feed-card').filter({ hasText: 'Last night' });

export const hubCard = ({ app }: Visit) => app.getByTestId('hub-carousel').getByTestId('card');

export const sleepPage = ({ app }: Visit) =>
  app.getByTestId('sleep-landing-page').filter({ visible: true });

/** The morning after a night that only the band knows. The service knows the nights before it. */
export const wakeUp = ({ simulate }: Visit, knownUntil = '2025-06-12T18:00') =>
  simulate(({ simulatedPhone, simulatedHealthData }, from) => {
    simulatedPhone.clock.set('2025-06-13T07:30');
    simulatedHealthData.hideHistory('person-maya', { from });
    simulatedPhone.band.recordNight();
  }, knownUntil);

export const setComputing = ({ panel }: Visit, isOn: boolean) =>
  panel.getByRole('switch', { name: 'Computes nights' }).setChecked(isOn);

/** Waits for the panel's status of a day, such as "Fri 13". */
export const seeInPanel = ({ panel }: Visit, day: string, state: RegExp) =>
  panel
    .getByRole('region', { name: 'Sleep', exact: true })
    .getByText(new RegExp(`^${day}: .*${state.source}`))
    .waitFor({ timeout: START_PATIENCE_MS });

/**
 * Refreshes the feed and shows the sleep card. Without a refresh, new cards are held back from a
 * person who has scrolled.
 */
export async function showSleepCard(visit: Visit): Promise<void> {
  await waitForRefresh(visit);
  await pullFeed(visit);
  await waitUntilDealt(visit, SLEEP_CARD_KEY);
  await scrollToCard(visit, sleepCard(visit));
  await sleepCard(visit).scrollIntoViewIfNeeded();
}

export async function openSleepOfToday(visit: Visit): Promise<void> {
  await visit.openPage('SleepLandingPage');
  await sleepPage(visit).waitFor();
}

/** The time asleep on the landing page, for a night or for several on average: "6 h 35 min". */
export async function readTimeAsleep(visit: Visit): Promise<string> {
  const figure = sleepPage(visit).getByTestId('time-asleep-lockup');
  await figure.getByText(/\d/).first().waitFor({ timeout: COMPUTING_PATIENCE_MS });
  return (await figure.innerText()).replaceAll(/\s+/g, ' ');
}

export const waitForTimeAsleep = (visit: Visit, isExpected: (time: string) => boolean) =>
  expect
    .poll(async () => isExpected(await readTimeAsleep(visit)), { timeout: COMPUTING_PATIENCE_MS })
    .toBe(true);

export async function seeHub(visit: Visit): Promise<void> {
  await openTab(visit, 'Health');
  await hubCard(visit).scrollIntoViewIfNeeded();
}

/** Waits until no spinner is left. */
export const seeNothingInProcess = ({ app }: Visit) =>
  expect
    .poll(
      () =>
        app
          .getByText(/ing your night…$|^Working out/)
          .filter({ visible: true })
          .count(),
      {
        timeout: COMPUTING_PATIENCE_MS,
      },
    )
    .toBe(0);

/** Shortens the night by about an hour at each end. */
export async function shortenNight(visit: Visit): Promise<void> {
  await press(visit, 'Correct times');
  await dragHandle(visit, 'Start', 33);
  await dragHandle(visit, 'End', -33);
  await visit.app.getByRole('button', { name: 'Save', exact: true }).waitFor();
}
