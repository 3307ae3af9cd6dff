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

interface Person {
  restoring?: Promise<void>;
  /** How often the experiments were asked: only the newest answers count. */
  updates: number;
}

/** Keeps the person's treatments of some experiments under one storage key. */
export function createTreatmentKeeper(storageKey: string, infos: readonly CohortixInfo[]) {
  const memory = createPersonMemory<Person>(() => ({ updates: 0 }));
  const treatments = new BehaviorSubject<TreatmentMap | undefined>(undefined);
  // Storage calls run in turn, so that the next person's read can't overtake the removal.
  const inTurn = createSerialQueue();

  /** Reads the stored treatments, once for each person. */
  function restore(): Promise<void> {
    const person = memory.get();
    person.restoring ??= inTurn(async () => {
      const stored = await readCohortixsFromPersistentCache(storageKey);
      if (memory.get() === person) treatments.next(stored);
    });
    return person.restoring;
  }

  /** Asks every experiment and stores the answers. False if they came too late to count. */
  async function update(): Promise<boolean> {
    const person = memory.get();
    person.updates += 1;
    const turn = person.updates;
    await restore();
    const next = new Map(treatments.getValue());
    await updateCohortixTreatments(next, infos);
    if (memory.get() !== person || person.updates !== turn) return false;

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
