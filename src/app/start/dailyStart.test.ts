import { waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { killApplication, startApplication } from '#simulator/testing';

const { band, clock, steps } = simulatedPhone;

/**
 * All requests that the start of each day may send before home shows its figures. Before adding
 * one, read "The start" in the README: everything that people don't notice at once should wait for
 * `afterFirstFigures`.
 */
const REQUESTS_BEFORE_FIGURES = [
  'gating.simulated.test/assignments',
  'health-data.simulated.test/person/graphql/ ActivitySummaryDayQuery',
  'health-data.simulated.test/person/graphql/ ActivitySummaryWeekQuery',
  'insights.simulated.test/widgets',
  'insights.simulated.test/widgets SLEEP',
  'persons.simulated.test/persons',
  'presentation.simulated.test/gamma/slotConfigurations',
];
/**
 * The maximum of times that the stored band is read. Simultaneous readers share a read, or there
 * would be 29. A slow phone needs two more.
 */
const MOST_READS_OF_BAND = 20;
/**
 * The maximum of times that the phone is asked who is signed in. All storing, sending and logging
 * needs that, and without a cache it would be 180 times.
 */
const MOST_QUESTIONS_OF_SESSION = 15;

const isRequest = (step: string) => step.split(' ')[0]?.includes('/');
const isPicture = (step: string) => step.includes('/pictures/');

/** Resolves with the steps that were taken until the tiles' figures and the first card showed. */
function untilFiguresShow(): Promise<readonly string[]> {
  const find = (id: string) => document.querySelector(`[data-testid="${id}"]`);

  return new Promise((resolve) => {
    // This observes the page itself, as a query only looks again after a while.
    const observer = new MutationObserver(() => {
      if (!find('activity-goal-card') || !/\d/.test(find('pinned-steps')?.textContent ?? ''))
        return;
      observer.disconnect();
      resolve(steps.list());
    });
    observer.observe(document.body, { childList: true, characterData: true, subtree: true });
  });
}

async function finishSync() {
  await waitFor(() => expect(band.traces().at(-1)?.phase).toBe('ended'));
}

test('the start of each day shows its figures after few requests, each sent once, and then syncs', async () => {
  // By then, Maya has reached a goal, and a card says so.
  clock.set('2025-06-12T15:00');
  simulatedPhone.reset({ paired: true });
  clock.set('2025-06-12T15:00');
  await startApplication();
  await untilFiguresShow();
  await finishSync();

  killApplication();
  steps.clear();
  const figures = untilFiguresShow();
  await startApplication();
  const taken = await figures;

  expect(
    taken
      .filter(isRequest)
      .filter((step) => !isPicture(step))
      .toSorted(),
  ).toEqual(REQUESTS_BEFORE_FIGURES);
  expect(taken.filter((step) => step.endsWith('StoredAccessory')).length).toBeLessThan(
    MOST_READS_OF_BAND,
  );
  expect(taken.filter((step) => step.startsWith('Authentication.')).length).toBeLessThan(
    MOST_QUESTIONS_OF_SESSION,
  );
  expect(taken).not.toContain('SyncOrchestrator.initiateSync');
  await waitFor(() => expect(steps.list()).toContain('SyncOrchestrator.initiateSync'));
});
