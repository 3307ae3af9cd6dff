import { spawn } from 'node:child_process';
import { once } from 'node:events';

/**
 * Does the work while no other process holds the file's lock. `flock` holds it until its input
 * closes, so a killed check releases it too. Where there is no `flock` (macOS), the work just
 * starts: it must be correct without the lock, which only saves effort.
 */
export async function withLock<Result>(file: string, work: () => Promise<Result>): Promise<Result> {
  const holder = spawn('flock', [file, 'sh', '-c', 'echo held; exec cat'], {
    stdio: ['pipe', 'pipe', 'ignore'],
  });
  await Promise.race([once(holder.stdout, 'data'), once(holder, 'close')]).catch(() => {});
  try {
    return await work();
  } finally {
    holder.stdin.destroy();
  }
}
