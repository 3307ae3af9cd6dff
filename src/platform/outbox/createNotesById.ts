import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';
import { createSerialQueue } from '#platform/utilities';

interface NotesById<Note> {
  read: (id: string) => Promise<Note | undefined>;
  /** Undefined removes it. */
  change: (id: string, change: (noted: Note | undefined) => Note | undefined) => Promise<void>;
}

/**
 * For things that wait, but are kept elsewhere than in an outbox: what the phone notes of each for the
 * current person. Everybody can do without it, so nothing rejects.
 */
export function createNotesById<Note>(
  name: string,
  schema: v.GenericSchema<unknown, Note>,
): NotesById<Note> {
  const record = createPersonRecord(name, v.record(v.string(), schema));
  const inTurn = createSerialQueue();
  const readAll = async () => (await record.read()) ?? {};

  return {
    read: (id) => inTurn(async () => (await readAll())[id]),
    change: (id, change) =>
      inTurn(async () => {
        const { [id]: noted, ...others } = await readAll();
        const next = change(noted);
        if (next !== noted)
          await record.write(next === undefined ? others : { ...others, [id]: next });
      }),
  };
}
