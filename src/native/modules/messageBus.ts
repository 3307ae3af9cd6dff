import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

export interface BusMessage {
  typeTag: string;
  payload: string;
}

/**
 * Messages between the domains and the native layer, each a type tag and a JSON text. They reach every
 * listener, the sender's too. The shell sends:
 *
 * - `ActivityWorkoutSessionEvent`, when a workout was recorded without the application: `type` "Create"
 *   and its `session`, a `CreateInput`. With the `type` "Update" and an `UpdateInput` it changes one. Both
 *   stand in `src/biometrics/requests/sessions/inputs.ts`.
 * - `ActivitySummaryDataSiloRefreshRequest`, when the service has other figures for a day than before:
 *   `startTimeMilliseconds`, any time of that day.
 * - `ActivityWorkoutDataSiloRefreshRequest`, when it has others for a workout: `workoutSessionId`.
 * - `LiveHeartRateAgeRequest`, an empty text, when it needs the person's age. `LiveHeartRateAgeResponse`
 *   answers with `age`, in years, or without it if that isn't known.
 * - `GetStoredAccessoryRequest`, an empty text, when it needs to know which band is paired.
 *   `GetStoredAccessoryResponse` answers with `accessory`, or without it if there is none.
 *
 * No answer comes if the application fails to find one. It also tells by itself, for whoever wants to know:
 *
 * - `DeviceChangeEvent`: `name` "Add" or "Remove", `deviceType`, `deviceSerialNumber`, a band's `accessory`.
 * - `FitnessEnrollmentChangeEvent`: `status`, "ACTIVE" while a fitness plan runs, how it has ended, or
 *   "NO_PLAN".
 */
export interface MessageBusContract {
  /** Sends a message. An empty recipient means everybody. */
  postMessage(
    typeTag: string,
    recipient: string,
    payload: string,
    epochMillis: number,
    messageId: string,
  ): void;
  /** From now on, the phone passes messages to the application. It can be called repeatedly. */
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
