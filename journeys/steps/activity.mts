// Activity's tiles, hub card, landing page and the page of one figure.

import type { Locator } from 'playwright-core';

import type { Visit } from '../support/visitPreview.mts';
import { press } from './press.mts';
import { openTab } from './session.mts';

/** How long to wait for the start and the first sync of a band, on a busy machine. */
const FIRST_SYNC_PATIENCE_MS = 45_000;

export const landingPage = ({ app }: Visit) =>
  app.getByTestId('activity-landing-page').filter({ visible: true });

export const stepsTile = ({ app }: Visit) => app.getByTestId('pinned-steps');

export const hubCard = ({ app }: Visit) => app.getByTestId('activity-hub-card');

/** A row of the landing page, such as "Steps". */
export const figureRow = (visit: Visit, title: string) =>
  landingPage(visit).getByRole('button', { name: new RegExp(`^${title}\\b.*,`) });

export const seeCount = (place: Locator, count: number) =>
  place.getByText(count.toLocaleString('en-US'), { exact: true }).waitFor();

/** Waits until the tile has a figure. */
export async function readSteps(visit: Visit): Promise<number> {
  const figure = await stepsTile(visit)
    .getByText(/^[\d,]+$/)
    .first()
    .innerText({ timeout: FIRST_SYNC_PATIENCE_MS });
  return Number(figure.replaceAll(',', ''));
}

/** Opens the activity page of today, from the feed. */
export async function openActivityOfToday(visit: Visit): Promise<void> {
  await visit.app.getByTestId('pinned-activity-score').click();
  await visit.app.getByRole('heading', { name: 'Intensity' }).waitFor();
}

/**
 * Reads the introduction to activity from any tab, before the first points. It ends on the landing
 * page.
 */
export async function readActivityIntroduction(visit: Visit): Promise<void> {
  await openTab(visit, 'Health');
  await visit.app.getByTestId('activity-ftue-card').click();
  await press(visit, 'See my activity');
  await landingPage(visit).waitFor();
}

/** Chooses a period. `shown` is the picker's present text, such as "Today". */
export async function choosePeriod(visit: Visit, shown: string, period: 'Day' | 'Week' | 'Month') {
  await press(visit, shown);
  await visit.app.getByText(period, { exact: true }).filter({ visible: true }).click();
}
