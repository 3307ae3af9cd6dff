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
const group = -pid;

vitest.on('exit', (code) => {
  process.exitCode = code ?? 1;
});

/** False once none of them is left. */
function signal(name: NodeJS.Signals): boolean {
  try {
    return process.kill(group, name);
  } catch {
    return false;
  }
}

for (const end of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) {
  process.on(end, () => {
    signal('SIGCONT');
    signal(end);
  });
}

while (signal('SIGSTOP')) {
  await sleep(STOPPED_MS);
  signal('SIGCONT');
  await sleep(RUNNING_MS);
}
