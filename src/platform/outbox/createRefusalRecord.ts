import { createNotesById } from './createNotesById';
import { Refusals, weighRefusal } from './weighRefusal';

/** Only a "final" one may cost the refused thing. */
export type Refusal = 'first' | 'again' | 'final';

interface RefusalRecord {
  note: (id: string) => Promise<Refusal>;
  isNoted: (id: string) => Promise<boolean>;
  /** It's stored after all, or gone. */
  forget: (id: string) => Promise<void>;
}

/** For things that are kept elsewhere: when the service said no to each, by its id. */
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
