import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';
import { createSerialQueue } from '#platform/utilities';

interface NotesById<Note> {
  read: (id: string) => Promise<Note | undefined>;
  /** Changes a note. Undefined deletes it. */
  change: (id: string, change: (noted: Note | undefined) => Note | undefined) => Promise<void>;
}

/**
 * Stores notes on waiting items that aren't in an outbox, for the current person. The application
 * also works without them, so nothing rejects.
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
