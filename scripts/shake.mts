// npm run shake FILE…: these tests as on a busy machine, to find one that relies on its own speed. It
// fails here in a minute or two, where it would fail one run in ten.

import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';

import { projectRoot } from '../tooling/browser/resolution.mts';
import { exitWith } from './shared/exitWith.mts';

const STOPPED_MS = 60;
const RUNNING_MS = 40;

const files = process.argv.slice(2);
if (files.length === 0) exitWith('Name the tests: npm run shake src/ulvet');

/** False once none of its processes is left. */
let signal: (name: NodeJS.Signals) => boolean = () => false;

function start(env?: NodeJS.ProcessEnv): void {
  const vitest = spawn(join(projectRoot, 'node_modules/.bin/vitest'), ['run', ...files], {
    cwd: projectRoot,
    stdio: ['ignore', 'inherit', 'inherit'],
    env: { ...process.env, ...env },
    // A process group of its own: its workers stop with it.
    detached: true,
  });
  const { pid } = vitest;
  if (pid === undefined) exitWith("Vitest doesn't start.");

  signal = (name) => {
    try {
      return process.kill(-pid, name);
    } catch {
      return false;
    }
  };
  vitest.on('exit', (code) => {
    process.exitCode ||= code ?? 1;
  });
}

for (const end of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) {
  process.on(end, () => {
    signal('SIGCONT');
    signal(end);
    process.exit(1);
  });
}

console.log('The application is ahead of the test at each step…');
start({ PAUSES_BETWEEN_STEPS: 'true' });
while (signal('SIGCONT')) await sleep(STOPPED_MS);

console.log('Both are stopped for a moment again and again…');
start();
while (signal('SIGSTOP')) {
  await sleep(STOPPED_MS);
  signal('SIGCONT');
  await sleep(RUNNING_MS);
}
