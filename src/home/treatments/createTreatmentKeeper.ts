import { BehaviorSubject } from 'rxjs';

import { createPersonMemory } from '#platform/authentication';
import { createSerialQueue } from '#platform/utilities';

import type { CohortixInfo, TreatmentMap } from './CohortixInfo';
import {
  readCohortixsFromPersistentCache,
  removeCohortixsFromPersistentCache,
  writeCohortixsToPersistentCache,
} from './persistentCache';
import { updateCohortixTreatments } from './updateCohortixTreatments';

/** The person's treatments of some experiments, kept across starts under one key. */
export function createTreatmentKeeper(storageKey: string, infos: readonly CohortixInfo[]) {
  const memory = createPersonMemory<{ restoring?: Promise<void> }>(() => ({}));
  const treatments = new BehaviorSubject<TreatmentMap | undefined>(undefined);
  // So that the next person's read can't overtake the removal.
  const inTurn = createSerialQueue();

  /** Takes the stored treatments, once for each person. */
  function restore(): Promise<void> {
    const person = memory.get();
    person.restoring ??= inTurn(async () => {
      const stored = await readCohortixsFromPersistentCache(storageKey);
      if (memory.get() === person) treatments.next(stored);
    });
    return person.restoring;
  }

  /** Asks every experiment and stores the answers. False, if the person changed meanwhile. */
  async function update(): Promise<boolean> {
    const person = memory.get();
    await restore();
    const next = new Map(treatments.getValue());
    await updateCohortixTreatments(next, infos);
    if (memory.get() !== person) return false;

    treatments.next(next);
    await inTurn(() => writeCohortixsToPersistentCache(storageKey, next));
    return true;
  }

  function forget(): Promise<void> {
    memory.clear();
    treatments.next(undefined);
    return inTurn(() => removeCohortixsFromPersistentCache(storageKey));
  }

  return { treatments, restore, update, forget };
}
