import { firstValueFrom, take, toArray } from 'rxjs';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import {
  DeviceChangeEventConverter,
  emitDeviceAddedEvent,
  emitDeviceRemovedEvent,
  getChannel,
} from '..';

const { log, messageBus } = simulatedPhone;

const nextChanges = (count: number) =>
  firstValueFrom(getChannel(DeviceChangeEventConverter).receive().pipe(take(count), toArray()));

test('a change of devices arrives with its band, if it has one', async () => {
  const changes = nextChanges(2);

  emitDeviceAddedEvent('BAND', '1', { identifier: 'C4', transport: 'GATT', name: '' });
  emitDeviceRemovedEvent('BEDSIDE', '2');

  expect(await changes).toStrictEqual([
    {
      name: 'Add',
      deviceType: 'BAND',
      deviceSerialNumber: '1',
      accessory: { identifier: 'C4', transport: 'GATT' },
    },
    { name: 'Remove', deviceType: 'BEDSIDE', deviceSerialNumber: '2' },
  ]);
});

test('messages of other kinds and broken ones are passed over, and stay out of the log', async () => {
  const changes = nextChanges(1);

  messageBus.post({
    typeTag: 'Other',
    payload: '{"name":"Add","deviceType":"","deviceSerialNumber":""}',
  });
  messageBus.post({ typeTag: DeviceChangeEventConverter.typeTag, payload: '{"name":"private"}' });
  emitDeviceRemovedEvent('BAND', '1');

  expect(await changes).toMatchObject([{ name: 'Remove' }]);
  expect(log.messages({ level: 'warn' })).toEqual([expect.not.stringContaining('private')]);
});
