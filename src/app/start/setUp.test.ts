import { expect, test } from 'vitest';

import { simulatedCloud } from '#simulator/cloud';

import { setUpPhone } from './setUp.fixtures';

/** How many seconds a page may take without a message: the time limit for one answer. */
const PATIENCE_S = 31;

/**
 * All services that the set-up asks, the page where it ends if that service doesn't answer, and how
 * many seconds each page may take until then.
 */
const ENDS = [
  ['appUpdate', 'Home', PATIENCE_S],
  ['gating', 'Home', 10],
  ['healthData', "We couldn't save your profile.", PATIENCE_S],
  ['mediaMetadata', 'Home', PATIENCE_S],
  ['persons', "We couldn't load this page.", PATIENCE_S],
] as const;

const SLOW_MS = 6000;

test('a new phone is set up, and asks no other service for that', async () => {
  expect(await setUpPhone()).toMatchObject({ end: 'Home', asked: ENDS.map(([name]) => name) });
});

test('the same while each answer takes 6 s', async () => {
  for (const name of simulatedCloud.serviceNames) simulatedCloud.service(name).delay(SLOW_MS);
  expect((await setUpPhone()).end).toBe('Home');
});

test.each(ENDS)('with %s silent it ends with "%s"', async (name, end, patience) => {
  simulatedCloud.service(name).silence();
  const found = await setUpPhone();
  expect(found.end).toContain(end);
  expect(found.waited).toBeLessThanOrEqual(patience);
});
