/*
 * Checks the counts from both ends: countingLine on made-up outcomes, and runTests on small
 * projects for which it starts a real Vitest. Each project is a set of files in a temporary
 * folder, given to the inner run as its root, so its failures stay apart from those of this test.
 */
import { describe, expect, test } from 'vitest';

import { temporaryProject } from '../shared/temporaryProject.mts';
import { outcomeOf } from './Outcome.mts';
import { countingLine } from './report.mts';
import { runTests } from './runTests.mts';

const PASSING = `it('passes', () => {});`;

describe('the line that counts', () => {
  test('takes a failed check for one failure, and a passed one for nothing', () => {
    // The failed type check adds 1 to the 2 failed tests, which makes 3; the passed lint adds
    // nothing to either sum.
    const line = countingLine([
      outcomeOf('types', { succeeded: false, output: 'Two errors.' }),
      outcomeOf('lint', { succeeded: true, output: '' }),
      { passed: 412, failed: 2, skipped: 0 },
    ]);

    expect(line).toBe('412 passed, 3 failed');
  });

  // In the case with every kind of failure, three tests pass, one of them `leaks`, whose rejection
  // counts apart. The four failures are a test, a file that can't load, an unhandled error and a
  // hook.
  test.for<[string, Record<string, string>, string]>([
    [
      'a good run',
      { 'a.test.js': `${PASSING} it.skip('waits');` },
      '1 passed, 0 failed, 1 skipped',
    ],
    [
      'every kind of failure',
      {
        'fails.test.js': `${PASSING} it('fails', () => expect(1).toBe(2));`,
        'cannot-load.test.js': `import './missing.js'; ${PASSING}`,
        'unhandled.test.js': `it('leaks', () => {
          Promise.reject(new Error('Nobody listens.'));
          return new Promise((resolve) => setTimeout(resolve, 20));
        });`,
        'hook.test.js': `describe('group', () => { afterAll(() => expect(1).toBe(2)); ${PASSING} });`,
      },
      '3 passed, 4 failed',
    ],
    [
      'a runner that is killed',
      { 'vitest.config.mjs': `process.kill(process.pid, 'SIGKILL');` },
      '0 passed, 1 failed',
    ],
    [
      'a runner that ends early and content',
      { 'vitest.config.mjs': 'process.exit(0);' },
      '0 passed, 1 failed',
    ],
    ['a run that finds no tests', {}, '0 passed, 1 failed'],
  ])('tells of %s', async ([, files, line]) => {
    const root = temporaryProject(files);

    const outcome = await runTests([`--root=${root}`, '--globals', '--maxWorkers=1']);

    expect(countingLine([outcome])).toBe(line);
  });
});

test('a test that passes only when run again is named, and one that fails again counts', async () => {
  // `runs` belongs to the module, so it keeps its value when the test is repeated: the first try
  // throws, the second passes.
  const root = temporaryProject({
    'a.test.js': `let runs = 0; ${PASSING}
      it('wavers', () => { if (++runs === 1) throw new Error('Too early.'); });
      it('fails', () => expect(1).toBe(2));`,
  });

  const outcome = await runTests([`--root=${root}`, '--globals', '--maxWorkers=1', '--retry=1']);

  expect(outcome.unsteady).toEqual([
    expect.stringContaining('a.test.js > wavers\nError: Too early.'),
  ]);
  expect(countingLine([outcome])).toBe('2 passed, 1 failed');
});
