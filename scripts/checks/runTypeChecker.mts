import { randomUUID } from 'node:crypto';
import { copyFile, mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { join } from 'node:path';

import * as v from 'valibot';

import { runTool, type ToolRun } from '../shared/runTool.mts';
import { withLock } from './withLock.mts';

const KeptRun = v.object({ beganAt: v.number(), succeeded: v.boolean(), output: v.string() });

async function readKeptRun(file: string) {
  try {
    return v.parse(KeptRun, JSON.parse(await readFile(file, 'utf8')));
  } catch {
    return undefined;
  }
}

/**
 * Runs the type checker on a copy of the build info, so that two runs without a lock can't write
 * into one file.
 */
async function runIncrementally(project: string, folder: string): Promise<ToolRun> {
  const shared = join(folder, 'types.tsbuildinfo');
  const own = join(folder, `${randomUUID()}.tsbuildinfo`);
  // There may be nothing to copy, on the first run or after a crash.
  await copyFile(shared, own).catch(() => {});
  const run = await runTool(
    'tsc',
    ['--incremental', '--tsBuildInfoFile', own, '--pretty', 'false', '--extendedDiagnostics'],
    { cwd: project },
  );
  await rename(own, shared).catch(() => {});
  return run;
}

/**
 * Checks the types of the whole project. Only one run works at a time. Callers who had to wait get
 * the answer of a run that began after they asked, because it has seen their files.
 */
export async function runTypeChecker(project: string): Promise<ToolRun> {
  const askedAt = Date.now();
  const folder = join(project, 'build/check');
  const keptRunFile = join(folder, 'types.json');
  await mkdir(folder, { recursive: true });

  return withLock(join(folder, 'types.lock'), async () => {
    const kept = await readKeptRun(keptRunFile);
    const beganAt = Date.now();
    // An answer from the future only means that the clock was set back.
    if (kept && kept.beganAt > askedAt && kept.beganAt <= beganAt) return kept;

    const run = await runIncrementally(project, folder);
    await writeFile(keptRunFile, JSON.stringify({ beganAt, ...run }));
    return run;
  });
}
