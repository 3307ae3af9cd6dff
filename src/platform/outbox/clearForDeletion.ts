import { NoCurrentPersonError } from './createOutbox';
import type { Outbox } from './Outbox';

/**
 * Clears an outbox during a deletion of all data. Waiting items would otherwise bring some of it
 * back.
 */
export async function clearForDeletion(
  outbox: Pick<Outbox<unknown>, 'stop' | 'clear' | 'resume'>,
): Promise<void> {
  await outbox.stop();
  try {
    await outbox.clear();
  } catch (error) {
    if (!(error instanceof NoCurrentPersonError)) throw error;
  } finally {
    outbox.resume();
  }
}
