import { useEffect } from 'react';
import * as v from 'valibot';

import { createPersonMemory, createPersonRecord } from '#platform/authentication';

const record = createPersonRecord('homeSlots', v.array(v.string()));
const slots = createPersonMemory<readonly string[]>(() => []);

/** Before home is drawn. */
export async function recallSlots(): Promise<void> {
  const ofPerson = slots.get();
  const stored = await record.read();
  // The person may have changed, or the domains have spoken.
  if (stored && slots.get() === ofPerson) slots.set(stored);
}

/**
 * The slots that the domains last wanted of the server. Their places stand before the domains have
 * said so again: `wanted` is there once all have.
 */
export function useLastSlots(wanted: readonly string[] | undefined): readonly string[] {
  const said = wanted && JSON.stringify(wanted);

  useEffect(() => {
    if (said === undefined || said === JSON.stringify(slots.get())) return;
    const present = v.parse(v.array(v.string()), JSON.parse(said));
    slots.set(present);
    void record.write(present);
  }, [said]);
  return slots.get();
}
