import { cpus } from 'node:os';
import { setTimeout as wait } from 'node:timers/promises';

const SAMPLE_MS = 2000;
/** Above this share of all cores, times are no longer those of a quiet machine. */
const BUSY_SHARE = 0.2;

function readTimes() {
  const cores = cpus().map(({ times }) => times);
  const idle = cores.reduce((sum, times) => sum + times.idle, 0);
  const all = cores.flatMap((times) => Object.values(times)).reduce((sum, time) => sum + time, 0);
  return { idle, all };
}

/** Warns if other programs use the machine. Call it while the bench itself is idle. */
export async function sayIfBusy(): Promise<void> {
  const before = readTimes();
  await wait(SAMPLE_MS);
  const after = readTimes();

  const share = 1 - (after.idle - before.idle) / (after.all - before.all);
  if (share <= BUSY_SHARE) return;
  const percent = Math.round(100 * share);
  console.log(`The machine is busy (${percent} % of its cores): the times are worth little.`);
}
