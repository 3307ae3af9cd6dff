import { writeFileSync } from 'node:fs';

import type { Reporter, TestCase, TestModule } from 'vitest/node';

import type { TestResults } from './Outcome.mts';

function describeFirstFailure(test: TestCase): string {
  const [error] = test.result().errors ?? [];
  const reason = error?.stack ?? error?.message ?? '';
  const beginning = reason.split('\n').slice(0, 8).join('\n');
  return `${test.module.relativeModuleId} > ${test.fullName}\n${beginning}`;
}

/** Writes the counts of a run to `COUNTS_FILE`, with the failures that belong to no single test. */
export default class CountingReporter implements Reporter {
  onTestRunEnd(files: readonly TestModule[], unhandledErrors: readonly unknown[]): void {
    const tests = files.flatMap((file) => [...file.children.allTests()]);
    const count = (state: string) => tests.filter((test) => test.result().state === state).length;
    const brokenGroups = files
      .flatMap((file) => [file, ...file.children.allSuites()])
      .filter((group) => group.errors().length > 0);

    const counts: TestResults = {
      passed: count('passed'),
      // A test that is still pending has lost its worker, so it counts as failed.
      failed: count('failed') + count('pending') + brokenGroups.length + unhandledErrors.length,
      skipped: count('skipped'),
      unsteady: tests.filter((test) => test.diagnostic()?.flaky).map(describeFirstFailure),
    };
    if (process.env.COUNTS_FILE) writeFileSync(process.env.COUNTS_FILE, JSON.stringify(counts));
  }
}
