/*
 * Takes the names of a file's exports as its visits, pairs each with both systems and hands the
 * pairs to runVisit at the same time. The import serves only to learn the names. The result is
 * true only if no run reports a fault.
 */
import { join } from 'node:path';

import { projectRoot } from '../../../tooling/browser/resolution.mts';
import { runVisit } from './runVisit.mts';

const SYSTEMS = ['android', 'ios'] as const;

/** Runs each of a file's visits on both systems, all at once, and prints how they ended. */
export async function runVisits(file: string): Promise<boolean> {
  const visits = Object.keys(await import(join(projectRoot, file)));
  const runs = SYSTEMS.flatMap((system) => visits.map((visit) => ({ system, visit })));
  const results = await Promise.all(
    runs.map(async ({ system, visit }) => {
      const begin = performance.now();
      const reports = await runVisit({ system, file, visit });
      const faults = reports.flatMap((report) => report.faults);
      const seconds = ((performance.now() - begin) / 1000).toFixed(0);
      const outcome = faults.length > 0 ? 'FAILED' : 'fine';
      // The lines of one run stay together, because nothing is awaited between the first and the
      // last.
      console.log(`  ${system.padEnd(8)}${visit.padEnd(12)}${outcome} after ${seconds} s`);
      for (const fault of faults) console.log(`    ${fault.replaceAll('\n', '\n    ')}`);
      return faults.length === 0;
    }),
  );
  return results.every(Boolean);
}
