import { useEffect } from 'react';
import * as v from 'valibot';

import { createPersonMemory, createPersonRecord } from '#platform/authentication';

const record = createPersonRecord('homeSlots', v.array(v.string()));
const slots = createPersonMemory<readonly string[]>(() => []);

/** Call this before home is drawn. */
export async function recallSlots(): Promise<void> {
  const ofPerson = slots.get();
  const stored = await record.read();
  // The person may have changed meanwhile, or the domains may have answered.
  if (stored && slots.get() === ofPerson) slots.set(stored);
}

/**
 * The slots for which the domains last wanted the server's widgets. Their places are kept until the
 * domains have answered again: `wanted` is there once all have.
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
