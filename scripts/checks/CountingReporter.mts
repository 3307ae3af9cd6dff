import { writeFileSync } from 'node:fs';

import type { Reporter, TestModule } from 'vitest/node';

import type { Counts } from './Outcome.mts';

/** Writes the counts of a run to `COUNTS_FILE`, with the failures that belong to no single test. */
export default class CountingReporter implements Reporter {
  onTestRunEnd(files: readonly TestModule[], unhandledErrors: readonly unknown[]): void {
    const tests = files.flatMap((file) => [...file.children.allTests()]);
    const count = (state: string) => tests.filter((test) => test.result().state === state).length;
    const brokenGroups = files
      .flatMap((file) => [file, ...file.children.allSuites()])
      .filter((group) => group.errors().length > 0);

    const counts: Counts = {
      passed: count('passed'),
      // A test that is still pending has lost its worker.
      failed: count('failed') + count('pending') + brokenGroups.length + unhandledErrors.length,
      skipped: count('skipped'),
    };
    if (process.env.COUNTS_FILE) writeFileSync(process.env.COUNTS_FILE, JSON.stringify(counts));
  }
}
