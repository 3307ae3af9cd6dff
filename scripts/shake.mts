// npm run shake FILE…: runs these tests as on a busy machine, to find one that relies on its own
// speed. It fails here in a minute or two, where it would fail one run in ten.

import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { join } from 'node:path';

import { projectRoot } from '../tooling/browser/resolution.mts';
import { exitWith } from './shared/exitWith.mts';

const files = process.argv.slice(2);
if (files.length === 0) exitWith('Name the tests: npm run shake src/ulvet');

async function run(kind: 'application ahead' | 'stalls'): Promise<void> {
  const vitest = spawn(join(projectRoot, 'node_modules/.bin/vitest'), ['run', ...files], {
    cwd: projectRoot,
    stdio: ['ignore', 'inherit', 'inherit'],
    env: { ...process.env, BUSY_AS: kind },
  });
  await once(vitest, 'exit');
  process.exitCode ||= vitest.exitCode ?? 1;
}

console.log('The application is ahead of the test at each step…');
await run('application ahead');

console.log('Both are stopped for a moment again and again…');
await run('stalls');
