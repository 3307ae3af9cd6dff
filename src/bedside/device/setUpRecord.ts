import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';
import { createLastAnswers } from '#platform/loading';
import { createSerialQueue } from '#platform/utilities';

import { valueSchemas } from './settings-service/settingValues';

// What the phone remembers of the person's device and its set-up, until they sign out or remove it.

const attempts = createPersonRecord('bedside.setUpAttempts', v.nullable(v.number()));
const setUpTime = createPersonRecord('bedside.setUpTime', v.nullable(v.number()));
/** Of a set-up that was stopped, for the next one to go on with. */
export const setUpProgress = createPersonRecord(
  'bedside.setUpProgress',
  v.nullable(
    v.object({
      device: v.optional(
        v.object({
          serialNumber: v.string(),
          advertisedName: v.string(),
          isInWifi: v.picklist(['no', 'asked', 'maybe', 'yes']),
        }),
      ),
      wakeUpTime: v.string(),
    }),
  ),
);
const tappedCards = createPersonRecord('bedside.tappedCards', v.nullable(v.array(v.string())));
/** By the account's id of the device. Only one has its settings shown. */
export const lastSettings = createLastAnswers(
  'bedside.ownSettings',
  v.partial(v.object(valueSchemas)),
);

/** Or one of two changes at once would be lost. */
const inTurn = createSerialQueue();

/** Counts the set-up that begins. */
export const addOOBEAttempt = (): Promise<void> =>
  inTurn(async () => attempts.write(((await attempts.read()) ?? 0) + 1));

/** With the present one: 1 during the first. */
export const getOOBEAttemptCount = async (): Promise<number> => (await attempts.read()) ?? 1;

/** In epoch milliseconds, once the device is in the account. */
export const setTimeOfOOBE = (time: number): Promise<void> => setUpTime.write(time);

/** Null when no set-up is known. */
export const getTimeOfOOBE = (): Promise<number | null> => setUpTime.read();

export const setUserHasTappedFeedCard = (cardKey: string): Promise<void> =>
  inTurn(async () => tappedCards.write([...new Set(await tappedCards.read()).add(cardKey)]));

export const didUserTapFeedCard = async (cardKey: string): Promise<boolean> =>
  (await tappedCards.read())?.includes(cardKey) ?? false;

/** For the device's removal: the next set-up is a first one again. */
export const forgetSetUp = (): Promise<void> =>
  inTurn(async () => {
    const records = [attempts, setUpTime, setUpProgress, tappedCards];
    await Promise.all([lastSettings.forget(), ...records.map((record) => record.write(null))]);
  });
