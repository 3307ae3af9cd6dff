import * as v from 'valibot';

import {
  AnswerDroppedError,
  Authentication,
  createPersonMemory,
  createPersonRecord,
} from '#platform/authentication';
import { createSerialQueue, RivuzePersistentStorage } from '#platform/utilities';

export const PERSON_KEY = 'dsarPersonId';
/** Holds the newest request's id, a comma and its time. */
export const ddsRequestId = 'ddsRequestId';
export const REQUEST_KEYS = ['dsarRequestStatus', 'completedDate', 'dsarRequestId'];
/** Set for a request of another phone, which may have been ready for days. */
export const ADOPTED = 'isRequestAdopted';
export const BANNER_KEYS = [
  'isBannerEnabled',
  ...REQUEST_KEYS,
  'isBannerLoading',
  'isBannerReady',
  ADOPTED,
];
/** The day on which the phone last looked for a request that it doesn't know. */
export const ASKED_ON = 'dsarAskedOn';

type Values = Record<string, string>;

const record = createPersonRecord('dataDownload', v.record(v.string(), v.string()), {
  isOnlyCopy: true,
});
/** Another one for each person who becomes current. */
const turn = createPersonMemory(() => ({}));
const inTurn = createSerialQueue();

/** Earlier releases kept one download for all, under bare keys. */
async function takeOverFormer(personId: string): Promise<Values> {
  const keys = [PERSON_KEY, ddsRequestId, ...BANNER_KEYS];
  const former = Object.entries(await RivuzePersistentStorage.multiGet(keys));
  const values = Object.fromEntries(former.flatMap(([key, text]) => (text ? [[key, text]] : [])));
  if (values[PERSON_KEY] !== personId) return {};

  await record.write(values);
  await RivuzePersistentStorage.multiRemove(keys);
  return values;
}

async function readAll(): Promise<Values> {
  const personId = await Authentication.getCurrentPersonId();
  // Between two sign-ins.
  if (!personId) return {};
  return (await record.read()) ?? takeOverFormer(personId);
}

function update(change: (values: Values) => Values): Promise<void> {
  const ofPerson = turn.get();
  return inTurn(async () => {
    const before = await readAll();
    const after = change(before);
    if (turn.get() !== ofPerson) throw new AnswerDroppedError('It was about another person.');
    // So a deletion isn't followed by an empty record.
    if (JSON.stringify(after) !== JSON.stringify(before)) await record.write(after);
  });
}

/**
 * What the phone keeps of the current person's download. Each person of a household has their own,
 * and finds it there when they are back.
 */
export const ownStorage = {
  getItem: async (key: string): Promise<string | null> => (await readAll())[key] ?? null,
  setItem: (key: string, text: string) => update((values) => ({ ...values, [key]: text })),
  multiSet: (texts: Values) => update((values) => ({ ...values, ...texts })),
  multiRemove: (keys: readonly string[]) =>
    update((values) =>
      Object.fromEntries(Object.entries(values).filter(([key]) => !keys.includes(key))),
    ),
};
