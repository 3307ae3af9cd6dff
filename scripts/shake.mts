// npm run shake FILE…: these tests, stopped for a moment again and again, as on a busy machine. One
// that relies on its own speed fails here in a minute, where it would fail one run in ten.

import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';

import { projectRoot } from '../tooling/browser/resolution.mts';
import { exitWith } from './shared/exitWith.mts';

const STOPPED_MS = 60;
const RUNNING_MS = 40;

const files = process.argv.slice(2);
if (files.length === 0) exitWith('Name the tests: npm run shake src/ulvet');

const vitest = spawn(join(projectRoot, 'node_modules/.bin/vitest'), ['run', ...files], {
  cwd: projectRoot,
  stdio: ['ignore', 'inherit', 'inherit'],
  // A process group of its own: its workers stop with it.
  detached: true,
});
const { pid } = vitest;
if (pid === undefined) exitWith("Vitest doesn't start.");

let isRunning = true;
vitest.on('exit', (code) => {
  isRunning = false;
  process.exitCode = code ?? 1;
});
for (const end of ['SIGINT', 'SIGTERM'] as const) {
  process.on(end, () => {
    process.kill(-pid, 'SIGCONT');
    process.kill(-pid, end);
  });
}

while (isRunning) {
  process.kill(-pid, 'SIGSTOP');
  await sleep(STOPPED_MS);
  process.kill(-pid, 'SIGCONT');
  await sleep(RUNNING_MS);
}
