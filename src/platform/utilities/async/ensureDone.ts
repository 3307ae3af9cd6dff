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
    if (!(await isDone().catch(() => false))) throw error;
  }
}
