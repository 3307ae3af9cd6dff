import type { BusMessage, MessageBusContract, MessageBusEvents } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';

const MESSAGES_KEPT = 200;

const posted = simulatedState<BusMessage[]>('phone.messageBus', () => [], { fleeting: true });

const { emit } = simulateModule<MessageBusContract, MessageBusEvents>(
  'MessageBusModule',
  {
    postMessage: (typeTag, _recipient, payload) => post({ typeTag, payload }),
    listenForMessages() {},
  },
  { subjectOf: (typeTag) => (typeof typeTag === 'string' ? typeTag : undefined) },
);

function post(message: BusMessage): void {
  posted.update((earlier) => [...earlier.slice(1 - MESSAGES_KEPT), message]);
  // As on a phone, no listener runs inside the sender's call.
  queueMicrotask(() => emit('MessageBus', message));
}

export const messageBus = {
  /** The posted messages, oldest first. */
  messages: () => posted.get(),
  /** Sends a message as the native layer does. */
  post,
};
