/*
 * Starts Vitest with a reporter that leaves its counts in a temporary file, whose path it gets
 * through `COUNTS_FILE`, then joins them with the exit status and the output.
 */
import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { runTool } from '../shared/runTool.mts';
import type { Outcome, TestResults } from './Outcome.mts';

async function readCounts(file: string): Promise<TestResults> {
  try {
    return JSON.parse(await readFile(file, 'utf8'));
  } catch {
    // Without a readable file, nothing is known of the tests, so this must not look like success.
    return { passed: 0, failed: 1, skipped: 0 };
  }
}

/** Runs Vitest. A run that fails or writes no counts has at least one failure. */
export async function runTests(args: string[]): Promise<Outcome> {
  const folder = await mkdtemp(join(tmpdir(), 'test-counts-'));
  const countsFile = join(folder, 'counts.json');
  const reporters = ['minimal', join(import.meta.dirname, 'CountingReporter.mts')];

  const { succeeded, output } = await runTool(
    'vitest',
    ['run', ...reporters.map((reporter) => `--reporter=${reporter}`), ...args],
    { env: { COUNTS_FILE: countsFile } },
  );
  const counts = await readCounts(countsFile);
  await rm(folder, { recursive: true });

  // `failed` comes after the spread, so it replaces the reporter's number: 0 with a failed exit
  // becomes 1, while 4 stays 4.
  return { name: 'tests', output, ...counts, failed: Math.max(counts.failed, succeeded ? 0 : 1) };
}
