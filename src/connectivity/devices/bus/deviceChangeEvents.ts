/*
 * Defines the message that tells the rest of the application that a device was added or removed,
 * and the functions that broadcast it. The schema is the source of both the TypeScript type and
 * the check on receipt, so a changed field affects senders and receivers together.
 */
import * as v from 'valibot';

import { AccessorySchema, ifReadable, type Accessory } from '#native';
import { Log } from '#platform/utilities';

import { createJsonConverter, getChannel } from './getChannel';

const DeviceChangeEventSchema = v.object({
  name: v.picklist(['Add', 'Remove']),
  deviceType: v.string(),
  deviceSerialNumber: v.string(),
  /** The accessory, which only bands have. */
  accessory: ifReadable(AccessorySchema),
});

export type DeviceChangeEvent = v.InferOutput<typeof DeviceChangeEventSchema>;

export const DeviceChangeEventConverter = createJsonConverter<DeviceChangeEvent>(
  'DeviceChangeEvent',
  DeviceChangeEventSchema,
);

/**
 * Copies just these fields, so nothing else on the accessory is broadcast. An empty name is
 * omitted rather than sent as `''`.
 */
function describeBand({ identifier, transport, name }: Accessory): Accessory {
  return name ? { identifier, transport, name } : { identifier, transport };
}

function createEmitter(name: DeviceChangeEvent['name']) {
  return (deviceType: string, deviceSerialNumber: string, band?: Accessory | null): void => {
    Log.info('DeviceChangeEvent', `Device ${name} event for ${deviceType} is being broadcast.`);
    // Null and undefined both end as undefined, which `JSON.stringify` leaves out of the payload.
    const accessory = band ? describeBand(band) : undefined;
    getChannel(DeviceChangeEventConverter).send({
      name,
      deviceType,
      deviceSerialNumber,
      accessory,
    });
  };
}

export const emitDeviceAddedEvent = createEmitter('Add');
export const emitDeviceRemovedEvent = createEmitter('Remove');
