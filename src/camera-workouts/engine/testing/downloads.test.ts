import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedArtifacts, simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { runWorkout } from './runWorkout.fixtures';
import { ALL_COUNTS } from './undisturbed.fixtures';

const { downloads } = simulatedPhone;
const mediaHost = simulatedCloud.service('mediaHost');

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  vi.useFakeTimers();
});

const isWhole = ({ counts }: { counts: readonly string[] }) => counts.join() === ALL_COUNTS.join();

test.each([
  ['cut off', 'rep-count'],
  ['altered', 'pose'],
  ['altered', 'wai-video-collection'],
  ['cut off', 'wai-video-collection'],
  ['cut off', 'warmup'],
] as const)('what arrives %s is fetched again: %s', async (damage, name) => {
  downloads.damageNext(damage, name);
  expect(isWhole(await runWorkout('interactive'))).toBe(true);
});

test.each([
  ['rep-count', 'missing'],
  ['wai-video-collection', 'not JSON'],
] as const)(
  'without a good %s a workout ends at once; an older one serves',
  async (name, trouble) => {
    simulatedArtifacts.setTrouble(name, trouble);
    const { handedBack } = await runWorkout('interactive');
    expect(handedBack).toEqual([expect.objectContaining({ adhered: false })]);

    simulatedArtifacts.setTrouble(name);
    expect(isWhole(await runWorkout('interactive'))).toBe(true);
    simulatedArtifacts.publishNewVersion(name);
    simulatedArtifacts.setTrouble(name, trouble);
    expect(isWhole(await runWorkout('interactive'))).toBe(true);
  },
);

test('the second workout of a day downloads hardly anything', async () => {
  await runWorkout('interactive');
  const before = new Set(mediaHost.requests());
  await runWorkout('interactive');
  // Another welcome, and other takes of what has played.
  const added = mediaHost.requests().filter((request) => !before.has(request));
  expect(added.length).toBeLessThan(20);
});
