import { expect, test } from 'vitest';

import { simulatedCloud } from '#simulator/cloud';

import { setUpPhone } from './setUp.fixtures';

/** All services that the set-up asks, and the page where it ends if that service doesn't answer. */
const ENDS = [
  ['appUpdate', 'Home'],
  ['gating', 'Home'],
  ['healthData', "We couldn't save your profile."],
  ['mediaMetadata', 'Home'],
  ['persons', "We couldn't load this page."],
] as const;

const SLOW_MS = 6000;
/** How many seconds a page may take without a message: the time limit for one answer. */
const PATIENCE_S = 31;

test('a new phone is set up, and asks no other service for that', async () => {
  expect(await setUpPhone()).toMatchObject({ end: 'Home', asked: ENDS.map(([name]) => name) });
});

test('the same while each answer takes 6 s', async () => {
  for (const name of simulatedCloud.serviceNames) simulatedCloud.service(name).delay(SLOW_MS);
  expect((await setUpPhone()).end).toBe('Home');
});

test.each(ENDS)('with %s silent it ends with "%s"', async (name, end) => {
  simulatedCloud.service(name).silence();
  const found = await setUpPhone();
  expect(found.end).toContain(end);
  expect(found.waited).toBeLessThanOrEqual(PATIENCE_S);
});
