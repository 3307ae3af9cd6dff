// Nights, from the band to the places that show them.

import { expect } from 'vitest';

import type { Visit } from '../support/visitPreview.mts';
import { dragHandle } from './dragHandle.mts';
import { pullFeed, scrollToCard, waitForRefresh, waitUntilDealt } from './feed.mts';
import { press } from './press.mts';
import { openTab } from './session.mts';

const SLEEP_CARD_KEY = 'pct://sleep/sleepCard';
/** The start of a phone whose band syncs, on a busy machine. */
const START_PATIENCE_MS = 60_000;
/** Of the service, of the application's next question, and of the answer's drawing. */
const COMPUTING_PATIENCE_MS = 60_000;

export const sleepCard = ({ app }: Visit) =>
  app.getByTestId('feed-card').filter({ hasText: 'Last night' });

export const hubCard = ({ app }: Visit) => app.getByTestId('hub-carousel').getByTestId('card');

export const sleepPage = ({ app }: Visit) =>
  app.getByTestId('sleep-landing-page').filter({ visible: true });

/** The morning after a night that only the band knows. The nights before it are known. */
export const wakeUp = ({ simulate }: Visit, knownUntil = '2025-06-12T18:00') =>
  simulate(({ simulatedPhone, simulatedHealthData }, from) => {
    simulatedPhone.clock.set('2025-06-13T07:30');
    simulatedHealthData.hideHistory('person-maya', { from });
    simulatedPhone.band.recordNight();
  }, knownUntil);

export const setComputing = ({ panel }: Visit, isOn: boolean) =>
  panel.getByRole('switch', { name: 'Computes nights' }).setChecked(isOn);

/** What the panel says of a day, such as "Fri 13". */
export const seeInPanel = ({ panel }: Visit, day: string, state: RegExp) =>
  panel
    .getByRole('region', { name: 'Sleep', exact: true })
    .getByText(new RegExp(`^${day}: .*${state.source}`))
    .waitFor({ timeout: START_PATIENCE_MS });

/** Pulls first: new cards are held back from somebody who has scrolled. */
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

/** Of the landing page's night, or of its nights on average: "6 h 35 min". */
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

/** No spinner stays. */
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

/** Cuts off about an hour at each end. */
export async function shortenNight(visit: Visit): Promise<void> {
  await press(visit, 'Correct times');
  await dragHandle(visit, 'Start', 40);
  await dragHandle(visit, 'End', -40);
  await visit.app.getByRole('button', { name: 'Save', exact: true }).waitFor();
}
