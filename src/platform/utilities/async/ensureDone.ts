import { TimeoutError } from '../errors/TimeoutError';
import { ONE_SECOND_MS } from '../time/timeConstants';
import { sleep } from './sleep';

/**
 * How often to check for the result. After a time limit the work may still be running, so a "no" is
 * checked a second and third time.
 */
const LOOKS_AFTER_TIME_LIMIT = 3;

/**
 * Runs work that may continue after its time limit, or whose answer can be lost. It only fails if a
 * check shows that the work isn't done.
 */
export async function ensureDone(
  work: Promise<unknown>,
  isDone: () => Promise<boolean>,
): Promise<void> {
  try {
    await work;
  } catch (error) {
    const looks = error instanceof TimeoutError ? LOOKS_AFTER_TIME_LIMIT : 1;
    for (let look = 1; !(await isDone().catch(() => false)); look += 1) {
      if (look === looks) throw error;
      await sleep(5 * ONE_SECOND_MS);
    }
  }
}
