/*
 * Exercises the message bus end to end on the simulated phone: device change events, questions
 * with answers, and messages that must be ignored. Receivers get only what is sent after they
 * subscribe, so each test starts listening before it sends anything.
 */
import { firstValueFrom, take, toArray } from 'rxjs';
import * as v from 'valibot';
import { expect, onTestFinished, test, vi } from 'vitest';

import { TimeoutError } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

import {
  createJsonConverter,
  DeviceChangeEventConverter,
  emitDeviceAddedEvent,
  emitDeviceRemovedEvent,
  getChannel,
  getPromiseAdapter,
} from '..';

const { log, messageBus } = simulatedPhone;

/**
 * `firstValueFrom` subscribes at once, not when the promise is awaited. The promise stays pending
 * until `count` readable events have come.
 */
const nextChanges = (count: number) =>
  firstValueFrom(getChannel(DeviceChangeEventConverter).receive().pipe(take(count), toArray()));

test('a change of devices arrives with its band, if it has one', async () => {
  const changes = nextChanges(2);

  // The empty name is left out of the message, and `toStrictEqual` would also notice a leftover
  // key whose value is undefined.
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

test('a question gets its own answer, or an end', async () => {
  vi.useFakeTimers();
  const requests = createJsonConverter('Question', v.number());
  const answers = createJsonConverter('Answer', v.object({ to: v.number(), text: v.string() }));
  const ask = getPromiseAdapter({ requests, answers, isAnswerTo: (id, { to }) => to === id });
  // Answers 1 and 2 but not 3, so the third question has to run into its time limit.
  const answering = getChannel(requests)
    .receive()
    .subscribe((to) => to < 3 && getChannel(answers).send({ to, text: `No. ${to}` }));
  onTestFinished(() => answering.unsubscribe());

  expect(await Promise.all([ask(1), ask(2)])).toMatchObject([{ text: 'No. 1' }, { text: 'No. 2' }]);
  // The rejection is caught before the clock moves. Otherwise it would count as unhandled while
  // the timers advance the full 10 seconds.
  const unanswered = ask(3).catch((error: unknown) => error);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await unanswered).toBeInstanceOf(TimeoutError);
});

test('messages of other kinds and broken ones are passed over, and stay out of the log', async () => {
  const changes = nextChanges(1);

  messageBus.post({
    typeTag: 'Other',
    payload: '{"name":"Add","deviceType":"","deviceSerialNumber":""}',
  });
  // Has the right type but lacks the required fields, so parsing throws and the message is dropped
  // with a warning.
  messageBus.post({ typeTag: DeviceChangeEventConverter.typeTag, payload: '{"name":"private"}' });
  emitDeviceRemovedEvent('BAND', '1');

  expect(await changes).toMatchObject([{ name: 'Remove' }]);
  // Exactly one warning is expected, because a message of another type is skipped without a log
  // entry.
  expect(log.messages({ level: 'warn' })).toEqual([expect.not.stringContaining('private')]);
});
