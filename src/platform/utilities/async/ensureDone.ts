import { TimeoutError } from '../errors/TimeoutError';
import { ONE_SECOND_MS } from '../time/timeConstants';
import { sleep } from './sleep';

/** After a time limit the work may still be under way, so a "no" is asked a second and third time. */
const LOOKS_AFTER_TIME_LIMIT = 3;

/**
 * For work that goes on after its time limit, or whose answer can be lost: a failure counts only if
 * a look at the true state doesn't find the work done.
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
