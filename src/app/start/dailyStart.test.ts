import { waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { killApplication, startApplication } from '#simulator/testing';

const { band, clock, steps } = simulatedPhone;

/**
 * All that the start of each day may ask for before home shows its figures. Before adding one, read
 * "The start" in the README: what isn't seen at once waits for `afterFirstFigures`.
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
/** All who need the band at once share one, or they would be 29. A slow phone has two more. */
const MOST_READS_OF_BAND = 20;
/** Whatever is stored, sent or logged asks whose it is: without a memory for that, it would be 180. */
const MOST_QUESTIONS_OF_SESSION = 15;

const isRequest = (step: string) => step.split(' ')[0]?.includes('/');
const isPicture = (step: string) => step.includes('/pictures/');

/** Resolves with the steps that were taken until the tiles' figures and the first card showed. */
function untilFiguresShow(): Promise<readonly string[]> {
  const find = (id: string) => document.querySelector(`[data-testid="${id}"]`);

  return new Promise((resolve) => {
    // Not by a query, which looks again only after a while.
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
  // Maya has reached a goal by then, and a card says so.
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
