import * as v from 'valibot';

import { isBandDeviceType } from '#connectivity/accessory';
import type { DeviceIdentifier } from '#connectivity/devices';
import { createPersonMemory, createPersonRecord } from '#platform/authentication';
import { createSerialQueue, readableItemsOf, type FieldsOf } from '#platform/utilities';

const WaitingRemoval = v.object({
  deregistrationDevice: v.object({
    device: v.object({
      namespace: v.string(),
      identifier: v.string(),
    } satisfies FieldsOf<DeviceIdentifier>),
    deviceSubstitution: v.string(),
  }),
  shouldNotLogout: v.optional(v.boolean()),
});
export type WaitingRemoval = v.InferOutput<typeof WaitingRemoval>;

const record = createPersonRecord(
  'waitingRemovals',
  readableItemsOf('waiting removals', WaitingRemoval),
);
/**
 * The removals in memory. They take precedence over the record, as a full phone can't write that.
 */
const memory = createPersonMemory<{ removals?: WaitingRemoval[] }>(() => ({}));
const inTurn = createSerialQueue();

const read = async (): Promise<WaitingRemoval[]> =>
  memory.get().removals ?? (await record.read()) ?? [];

function change(edit: (removals: WaitingRemoval[]) => WaitingRemoval[]): Promise<void> {
  return inTurn(async () => {
    const place = memory.get();
    const removals = edit(await read());
    // The person may have changed by now.
    if (memory.get() !== place) return;
    place.removals = removals;
    await record.write(removals);
  });
}

const isAbout =
  ({ identifier }: DeviceIdentifier) =>
  ({ deregistrationDevice }: WaitingRemoval) =>
    deregistrationDevice.device.identifier === identifier;

const dropWhere = (isMeant: (removal: WaitingRemoval) => boolean): Promise<void> =>
  change((removals) => removals.filter((one) => !isMeant(one)));

/**
 * Removals that the current person has confirmed offline. They stay until they're carried out or
 * the person signs out.
 */
export const waitingRemovals = {
  read,
  has: async (device: DeviceIdentifier) => (await read()).some(isAbout(device)),

  /** Adds a removal. It replaces an earlier one of the same device. */
  note(removal: WaitingRemoval): Promise<void> {
    const isSame = isAbout(removal.deregistrationDevice.device);
    return change((removals) => [...removals.filter((one) => !isSame(one)), removal]);
  },

  drop: (device: DeviceIdentifier) => dropWhere(isAbout(device)),
  dropBands: () =>
    dropWhere(({ deregistrationDevice }) =>
      isBandDeviceType(deregistrationDevice.device.namespace),
    ),
};
