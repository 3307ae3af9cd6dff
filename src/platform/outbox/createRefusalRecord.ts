import { createNotesById } from './createNotesById';
import { Refusals, weighRefusal } from './weighRefusal';

/** How much a refusal counts. Only after a "final" one may the refused data be deleted. */
export type Refusal = 'first' | 'again' | 'final';

interface RefusalRecord {
  note: (id: string) => Promise<Refusal>;
  isNoted: (id: string) => Promise<boolean>;
  /** Forgets the refusals, because the data was accepted after all, or is gone. */
  forget: (id: string) => Promise<void>;
}

/** Stores when a service refused data that isn't in an outbox, by the data's id. */
export function createRefusalRecord(name: string): RefusalRecord {
  const notes = createNotesById(name, Refusals);
  return {
    async note(id) {
      let refusal: Refusal = 'first';
      await notes.change(id, (noted) => {
        const { refusedSince, isFinal } = weighRefusal(noted);
        if (noted) refusal = isFinal ? 'final' : 'again';
        return isFinal ? undefined : refusedSince;
      });
      return refusal;
    },
    isNoted: async (id) => (await notes.read(id)) !== undefined,
    forget: (id) => notes.change(id, () => undefined),
  };
}
