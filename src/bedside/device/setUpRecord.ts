import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';
import { createLastAnswers } from '#platform/loading';
import { createSerialQueue } from '#platform/utilities';

import { valueSchemas } from './settings-service/settingValues';

// The phone's record of the person's device and its set-up. It lasts until they sign out or remove
// the device.

const attempts = createPersonRecord('bedside.setUpAttempts', v.nullable(v.number()));
const setUpTime = createPersonRecord('bedside.setUpTime', v.nullable(v.number()));
/** The progress of a set-up that was stopped, with which the next one continues. */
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
/**
 * The last known settings, by the device's id in the account. Only one device has its settings
 * shown.
 */
export const lastSettings = createLastAnswers(
  'bedside.ownSettings',
  v.partial(v.object(valueSchemas)),
);

/** Changes take turns. Otherwise, one of two simultaneous changes would be lost. */
const inTurn = createSerialQueue();

/** Counts a set-up that begins. */
export const addOOBEAttempt = (): Promise<void> =>
  inTurn(async () => attempts.write(((await attempts.read()) ?? 0) + 1));

/** The number of set-ups, including the present one: 1 during the first. */
export const getOOBEAttemptCount = async (): Promise<number> => (await attempts.read()) ?? 1;

/** Stores when the device was added to the account, in epoch milliseconds. */
export const setTimeOfOOBE = (time: number): Promise<void> => setUpTime.write(time);

/** When the device was set up. Null if that isn't known. */
export const getTimeOfOOBE = (): Promise<number | null> => setUpTime.read();

export const setUserHasTappedFeedCard = (cardKey: string): Promise<void> =>
  inTurn(async () => tappedCards.write([...new Set(await tappedCards.read()).add(cardKey)]));

export const didUserTapFeedCard = async (cardKey: string): Promise<boolean> =>
  (await tappedCards.read())?.includes(cardKey) ?? false;

/** Forgets the set-up when the device is removed. The next one then counts as the first again. */
export const forgetSetUp = (): Promise<void> =>
  inTurn(async () => {
    const records = [attempts, setUpTime, setUpProgress, tappedCards];
    await Promise.all([lastSettings.forget(), ...records.map((record) => record.write(null))]);
  });
