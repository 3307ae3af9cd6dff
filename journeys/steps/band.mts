// The band and its syncs. The steps are for Maya and the band without a screen.

import { expect } from 'vitest';

import type { BandStep } from '#simulator/phone';

import type { Visit } from '../support/visitPreview.mts';
import { press } from './press.mts';

/** Records a walk as two batches for the next sync. */
export const walk = ({ simulate }: Visit, steps: number) =>
  simulate(
    ({ simulatedPhone }, count) => simulatedPhone.band.record({ minutes: 60, steps: count }),
    steps,
  );

export const takeBandAway = ({ simulate }: Visit) =>
  simulate(({ simulatedPhone }) => simulatedPhone.band.leaveReach());

export const bringBandBack = ({ simulate }: Visit) =>
  simulate(({ simulatedPhone }) => simulatedPhone.band.enterReach());

/** Refreshes the page in front. During a refresh, this would be ignored. */
export const pull = ({ app }: Visit) =>
  app.getByRole('button', { name: 'Refresh' }).and(app.locator('[aria-busy="false"]')).click();

export const spinner = ({ app }: Visit) =>
  app.getByRole('progressbar', { name: 'Syncing' }).first();

/** Starts a sync with `start`, and holds it before that step until `letSyncGoOn`. */
export async function holdSync(
  visit: Visit,
  at: [step: BandStep, nth?: number],
  start: (visit: Visit) => Promise<unknown> = pull,
) {
  await visit.simulate(
    ({ simulatedPhone }, stop) => void simulatedPhone.band.stopBefore(...stop),
    at,
  );
  await start(visit);
  await visit.simulate(({ simulatedPhone }) => simulatedPhone.band.stops()[0]?.reached);
}

export const letSyncGoOn = ({ simulate }: Visit) =>
  simulate(({ simulatedPhone }) => simulatedPhone.band.stops()[0]?.goOn());

/**
 * Checks on home that the band is empty, the spinner is gone, and no record has reached the service
 * twice.
 */
export async function seeAllSynced(visit: Visit) {
  const isDone = () =>
    visit.simulate(
      ({ simulatedPhone: { band } }) =>
        band.batchCount() === 0 && band.traces().every(({ phase }) => phase === 'ended'),
    );
  await expect.poll(isDone, { timeout: 30_000 }).toBe(true);
  await visit.app.getByRole('img', { name: /^Battery/ }).waitFor();
  await spinner(visit).waitFor({ state: 'hidden' });

  const sentAgain = await visit.simulate(({ simulatedHealthData }) =>
    simulatedHealthData.recordsOf('person-maya').filter(({ timesWritten }) => timesWritten > 1),
  );
  expect(sentAgain).toEqual([]);
}

/** The steps that the service has received from the band. */
export const countSyncedSteps = ({ simulate }: Visit) =>
  simulate(({ simulatedHealthData }) =>
    simulatedHealthData
      .recordsOf('person-maya', 'Steps')
      .reduce((sum, { amount }) => sum + Number(amount), 0),
  );

/** Removes the band, from the message that blocks the application. */
export async function removeBandThatNeedsAttention(visit: Visit) {
  await press(visit, 'Remove band');
  await press(visit, 'Yes, remove it');
  await visit.app.getByTestId('band-message').waitFor({ state: 'hidden' });
}
