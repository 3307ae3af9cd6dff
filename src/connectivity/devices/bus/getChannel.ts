import { Observable } from 'rxjs';
import { v4 as createUuid } from 'uuid';
import * as v from 'valibot';

import { MessageBusModule, onBusMessage } from '#native';
import { Log } from '#platform/utilities';

const TO_EVERYBODY = '';

export interface MessageConverter<Value> {
  /** The type that distinguishes this kind of message from others on the bus. */
  typeTag: string;
  serialize(value: Value): string;
  /** Reads a payload. Throws if it has another form. */
  deserialize(payload: string): Value;
}

interface Channel<Value> {
  /** Sends a message to all receivers, including the sender. Delivery isn't confirmed. */
  send(value: Value): void;
  /** The messages from now on. Unreadable ones are skipped. */
  receive(): Observable<Value>;
}

export function createJsonConverter<Value>(
  typeTag: string,
  schema: v.GenericSchema<unknown, Value>,
): MessageConverter<Value> {
  return {
    typeTag,
    serialize: (value) => JSON.stringify(value),
    deserialize: (payload) => v.parse(schema, JSON.parse(payload)),
  };
}

/** One kind of message on the phone's message bus. */
export function getChannel<Value>(converter: MessageConverter<Value>): Channel<Value> {
  const { typeTag } = converter;

  const messages = new Observable<Value>((subscriber) => {
    const stopListening = onBusMessage((message) => {
      if (message.typeTag !== typeTag) return;
      try {
        subscriber.next(converter.deserialize(message.payload));
      } catch {
        // The error isn't logged, as it may quote the payload, which may be health data.
        Log.warn('MessageBus', `Dropped a ${typeTag} message that can't be read.`);
      }
    });
    subscriber.add(stopListening);
    MessageBusModule.listenForMessages();
  });

  return {
    send(value) {
      const payload = converter.serialize(value);
      MessageBusModule.postMessage(typeTag, TO_EVERYBODY, payload, Date.now(), createUuid());
    },
    receive: () => messages,
  };
}
