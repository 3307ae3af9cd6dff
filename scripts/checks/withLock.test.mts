/*
 * Checks that works which share a lock file take turns, and that work is still done where `flock`
 * can't be started.
 */
import { spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';

import { expect, onTestFinished, test, vi } from 'vitest';

import { temporaryProject } from '../shared/temporaryProject.mts';
import { withLock } from './withLock.mts';

const hasFlock = !spawnSync('flock', ['--version']).error;

test.runIf(hasFlock)('lets one work at a time, also after one that failed', async () => {
  const lock = join(temporaryProject({}), 'lock');
  const events: string[] = [];
  // The pause gives the other work time to begin. Without the lock, the events would be begin,
  // begin, end, end.
  async function work() {
    events.push('begin');
    await wait(50);
    events.push('end');
    throw new Error('The work failed.');
  }

  // Both works reject on purpose, so `Promise.all` would end the wait at the first.
  await Promise.allSettled([withLock(lock, work), withLock(lock, work)]);

  expect(events).toEqual(['begin', 'end', 'begin', 'end']);
});

test('does the work on a machine without flock', async () => {
  const folder = temporaryProject({});
  // The folder is empty, so no program is found in it.
  vi.stubEnv('PATH', folder);
  onTestFinished(() => void vi.unstubAllEnvs());

  expect(await withLock(join(folder, 'lock'), () => Promise.resolve('done'))).toBe('done');
});
