import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

export interface BusMessage {
  typeTag: string;
  payload: string;
}

/** Messages between the domains and the native layer. Each reaches every listener, the sender's too. */
export interface MessageBusContract {
  /** An empty recipient means everybody. */
  postMessage(
    typeTag: string,
    recipient: string,
    payload: string,
    epochMillis: number,
    messageId: string,
  ): void;
  /** Has the phone pass messages on to the application. Asking again does no harm. */
  listenForMessages(): void;
}

export interface MessageBusEvents {
  MessageBus: BusMessage;
}

export const MessageBusModule = nativeModule<MessageBusContract>('MessageBusModule');

export const onBusMessage = nativeEvent<BusMessage>(
  'MessageBusModule',
  'MessageBus',
  v.object({ typeTag: v.string(), payload: v.fallback(v.string(), '') }),
);
