import * as v from 'valibot';

import { isBandDeviceType } from '#connectivity/accessory';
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

const isAbout =
  ({ identifier }: DeviceIdentifier) =>
  ({ deregistrationDevice }: WaitingRemoval) =>
    deregistrationDevice.device.identifier === identifier;

function dropWhere(isMeant: (removal: WaitingRemoval) => boolean): Promise<void> {
  return inTurn(async () => {
    const before = await read();
    const after = before.filter((one) => !isMeant(one));
    if (after.length < before.length) await record.write(after);
  });
}

/** What the current person has confirmed offline, until it's carried out or they sign out. */
export const waitingRemovals = {
  read,
  has: async (device: DeviceIdentifier) => (await read()).some(isAbout(device)),

  /** In place of an earlier one of the same device. */
  note: (removal: WaitingRemoval): Promise<void> =>
    inTurn(async () => {
      const isSame = isAbout(removal.deregistrationDevice.device);
      await record.write([...(await read()).filter((one) => !isSame(one)), removal]);
    }),

  drop: (device: DeviceIdentifier) => dropWhere(isAbout(device)),
  dropBands: () =>
    dropWhere(({ deregistrationDevice }) =>
      isBandDeviceType(deregistrationDevice.device.namespace),
    ),
};
