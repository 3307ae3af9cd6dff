import * as v from 'valibot';

import { createPersonRecord, removePersonRecords } from '#platform/authentication';
import { createSerialQueue } from '#platform/utilities';

/** Of each kind: of days, today and the week before it. */
const MOST_KEPT = 8;

const inTurn = createSerialQueue();

/** What the service last told of the few periods of one kind that were asked for last. */
export function createKeptAnswers<Answer>(name: string, answer: v.GenericSchema<unknown, Answer>) {
  const recordOf = (timeString: string) => createPersonRecord(`${name}-${timeString}`, answer);
  const list = createPersonRecord(name, v.array(v.string()));

  return {
    read: (timeString: string) => recordOf(timeString).read(),

    write: (timeString: string, value: Answer, isWanted: () => boolean): Promise<void> =>
      inTurn(async () => {
        const known = new Set([timeString, ...((await list.read()) ?? [])]);
        if (!isWanted()) return;
        // The latest stays, however far back somebody has looked since.
        const latest = [...known].toSorted().at(-1) ?? timeString;
        const periods = [...new Set([latest, ...known])];

        await Promise.all([
          ...periods.slice(MOST_KEPT).map((one) => removePersonRecords(`${name}-${one}`)),
          list.write(periods.slice(0, MOST_KEPT)),
          recordOf(timeString).write(value),
        ]);
      }),
  };
}
