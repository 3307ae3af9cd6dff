/*
 * Runs the type checker on small temporary projects and checks how one run's result is narrowed to
 * the asked paths and summed up for the others. The projects combine a file without errors and a
 * file with one, in folders chosen to tell similar paths apart. The last cases skip the checker
 * and pass in written outputs, to imitate crashes.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { describe, expect, test } from 'vitest';

import { temporaryProject } from '../shared/temporaryProject.mts';
import { runTypeChecker } from './runTypeChecker.mts';
import { summarizeTypeErrorsOutside, typeErrorsIn } from './typeErrorsIn.mts';

const SOUND = 'export const steps = 1;';
/**
 * The types differ two levels deep, so tsc explains the error in two indented lines below the
 * first. The error is on the file's second line, which the test looks for as `(2,`.
 */
const WRONG = `declare const night: { sleep: { hours: string } };
export const copy: { sleep: { hours: number } } = night;`;

/**
 * The given files are spread last, so a test can replace `tsconfig.json` itself.
 */
function projectWith(files: Record<string, string>) {
  const tsconfig = { compilerOptions: { noEmit: true, lib: ['es5'] } };
  return temporaryProject({ 'tsconfig.json': JSON.stringify(tsconfig), ...files });
}

async function check(project: string, ...paths: string[]) {
  return typeErrorsIn(paths, await runTypeChecker(project));
}

describe('the type errors of a folder', () => {
  test('are shown whole, and without those of others', async () => {
    const run = await runTypeChecker(
      projectWith({ 'sleep/a.ts': SOUND, 'sleep-coach/b.ts': WRONG, 'voice/c.ts': WRONG }),
    );

    // `sleep-coach` begins with `sleep` too, but is another folder: only paths that begin with
    // `sleep/` count as inside.
    expect(typeErrorsIn(['sleep'], run)).toEqual({ succeeded: true, output: '' });
    expect(typeErrorsIn(['sleep', 'voice/c.ts'], run).succeeded).toBe(false);
    expect(typeErrorsIn(['voice'], run).output).toMatch(/^voice\/c\.ts\(2,.+(\n +.+){2}$/);
    expect(typeErrorsIn(['.'], run).output.match(/error TS/g)).toHaveLength(2);

    expect(summarizeTypeErrorsOutside(['sleep'], run)).toMatch(/: 2, in sleep-coach.b\.ts, voice/);
    expect(summarizeTypeErrorsOutside(['.'], run)).toBe('');
  });

  test('are never those of an earlier run', async () => {
    const project = projectWith({ 'sleep/a.ts': SOUND });
    expect((await check(project, 'sleep')).succeeded).toBe(true);

    writeFileSync(join(project, 'sleep/a.ts'), WRONG);
    // Three checks start together, and each must find the error just written, not repeat the
    // success from before.
    const answers = await Promise.all([1, 2, 3].map(() => check(project, 'sleep')));

    for (const { output } of answers) expect(output).toContain('TS2322');
  });

  test.for([
    ['a syntax error elsewhere', { 'voice/c.ts': 'export const c = (;' }, 'voice/c.ts(1,'],
    ['a wrong configuration', { 'tsconfig.json': '{"compilerOptions":{"strct":1}}' }, 'strct'],
  ] as const)('are no pass after %s', async ([, files, cause]) => {
    const answer = await check(projectWith({ 'sleep/a.ts': SOUND, ...files }), 'sleep');

    expect(answer).toEqual({ succeeded: false, output: expect.stringContaining(cause) });
  });

  // The first two outputs lack the line `Check time:`. The third has it, but nothing is left once
  // the statistics are removed, and a failed run without any error is no pass either.
  test.for([
    '',
    'voice/c.ts(1,1): error TS2322: Wrong.\npanic: out of memory',
    'Files: 1\nCheck time: 1s\nTotal time: 1s',
  ])('are no pass after a crash that printed %j', (output) => {
    expect(typeErrorsIn(['sleep'], { succeeded: false, output }).succeeded).toBe(false);
  });
});
