/*
 * Adds up the counts of several checks and prints the whole result, with the details first and the
 * sums last. The exit code depends on failures alone: an unsteady test is printed but doesn't fail
 * the run.
 */
import type { Counts, Outcome } from './Outcome.mts';

export function countingLine(outcomes: Counts[]): string {
  const sum = (kind: keyof Counts) => outcomes.reduce((total, counts) => total + counts[kind], 0);
  const skipped = sum('skipped') > 0 ? `, ${sum('skipped')} skipped` : '';
  return `${sum('passed')} passed, ${sum('failed')} failed${skipped}`;
}

/** Prints what failed, then a verdict for each check, then the count; sets the exit code. */
export function report(outcomes: Outcome[]): void {
  const failures = outcomes.filter(({ failed }) => failed > 0);
  for (const { name, output } of failures) console.log(`── ${name} ──\n${output}\n`);
  for (const test of outcomes.flatMap(({ unsteady = [] }) => unsteady)) {
    console.log(`UNSTEADY, passed only when run again: ${test}`);
  }

  console.log(outcomes.map(({ name, failed }) => `${name} ${failed ? 'FAILED' : 'ok'}`).join(', '));
  console.log(countingLine(outcomes));
  // Setting the code, instead of calling `process.exit`, lets output that is still pending be
  // written.
  process.exitCode = failures.length > 0 ? 1 : 0;
}
