import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';
import { createSerialQueue } from '#platform/utilities';

import { Refusals, weighRefusal } from './weighRefusal';

/** Only a "final" one may cost the refused thing. */
export type Refusal = 'first' | 'again' | 'final';

/** For things that are kept elsewhere: when the service said no to each, by its id. */
export function createRefusalRecord(name: string): (id: string) => Promise<Refusal> {
  const record = createPersonRecord(name, v.record(v.string(), Refusals));
  const inTurn = createSerialQueue();

  return (id) =>
    inTurn(async () => {
      const { [id]: noted, ...others } = (await record.read()) ?? {};
      const { refusedSince, isFinal } = weighRefusal(noted);
      await record.write(isFinal ? others : { ...others, [id]: refusedSince });
      if (isFinal) return 'final';
      return noted === undefined ? 'first' : 'again';
    });
}
