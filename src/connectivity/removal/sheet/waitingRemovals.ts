import * as v from 'valibot';

import type { DeviceIdentifier } from '#connectivity/devices';
import { createPersonRecord } from '#platform/authentication';
import { createSerialQueue, readableItemsOf } from '#platform/utilities';

const WaitingRemoval = v.object({
  deregistrationDevice: v.object({
    device: v.object({ namespace: v.string(), identifier: v.string() }),
    deviceSubstitution: v.string(),
  }),
  shouldNotLogout: v.optional(v.boolean()),
});
type WaitingRemoval = v.InferOutput<typeof WaitingRemoval>;

const record = createPersonRecord('waitingRemovals', readableItemsOf(WaitingRemoval));
const inTurn = createSerialQueue();

const read = async (): Promise<WaitingRemoval[]> => (await record.read()) ?? [];

/** What the current person has confirmed offline, until it's carried out or they sign out. */
export const waitingRemovals = {
  read,

  add: (removal: WaitingRemoval): Promise<void> =>
    inTurn(async () => record.write([...(await read()), removal])),

  /** Whether there was one. */
  drop: (isMeant: (device: DeviceIdentifier) => boolean): Promise<boolean> =>
    inTurn(async () => {
      const before = await read();
      const after = before.filter((one) => !isMeant(one.deregistrationDevice.device));
      if (after.length === before.length) return false;
      await record.write(after);
      return true;
    }),
};
