import { expect, test } from 'vitest';

import { simulatedCloud } from '#simulator/cloud';

import { setUpPhone } from './setUp.fixtures';

/** Every service that the set-up asks, and where it ends while that one is silent. */
const ENDS = [
  ['appUpdate', 'Home'],
  ['gating', 'Home'],
  ['healthData', "We couldn't save your profile."],
  ['mediaMetadata', 'Home'],
  ['persons', "We couldn't load this page."],
] as const;

const SLOW_MS = 6000;
/** For a page without a word about what is wrong: two attempts of 10 s each. */
const PATIENCE_S = 22;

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
