// Live workouts that begin or end outside the application: on the band, or with a video.

import * as v from 'valibot';

import { ifReadable } from '../ifReadable';
import { nativeEvent, type NativeEventSource } from '../nativeEvent';
import { nativeModule } from '../nativeModule';
import type { Accessory } from './accessory';

const BivoEventSchema = v.variant('eventType', [
  v.object({
    eventType: v.literal('START'),
    /** The same when a request comes again. */
    bridgeRequestID: v.string(),
    /** A session subtype, or one that a newer band has added. */
    activityType: v.string(),
    activitySessionOrigin: v.picklist(['ActivityDomain', 'Playback', 'DataSync']),
    /** What the video shows. */
    contentID: ifReadable(v.string()),
  }),
  v.object({
    eventType: v.literal('STOP'),
    bridgeRequestID: v.string(),
    sessionID: ifReadable(v.string()),
    /** Answer only after the session's last update. */
    waitForFinalSummary: v.boolean(),
    /** A decimal text. */
    versionSequenceNumber: ifReadable(v.string()),
  }),
]);
export type BivoEvent = v.InferOutput<typeof BivoEventSchema>;

export interface BivoEvents {
  BivoEvent: v.InferInput<typeof BivoEventSchema>;
}

/** What the phone and the band read of a workout that they are answered. */
export interface AnsweredLiveWorkout {
  /** The band's own session takes this id. */
  sessionID: string;
  activityType: string;
  /** ISO 8601 texts. */
  startTime: string;
  endTime?: string | undefined;
  versionSequenceNumber: string;
}

/** The band's own view of a workout that was begun on it. */
export interface AccessoryFitnessSession {
  sessionUUID: string;
  /** "Idle" once the workout has ended: the rest then tells of that workout. */
  state: 'Active' | 'Paused' | 'Idle';
  /** A decimal text that rises with each pause, resume and stop. */
  sequenceID: string;
  activityType: string;
  /** In seconds, without the pauses. */
  sessionActiveDuration: number;
  sessionOrigin: string;
  /** ISO 8601 texts. The event is the latest start, pause, resume or stop. */
  sessionStartTimestamp: string;
  sessionEventTimestamp: string;
}

export interface AccessoryFitnessSessionState {
  /** Such as "NOT_CONNECTED": the band couldn't be asked, and its workout may go on. */
  errorCode: string | null;
  /** Null with an error, and for a band on which no workout was ever begun. */
  fitnessSession: AccessoryFitnessSession | null;
}

export interface BivoContract {
  /**
   * Hands over the requests that came while nobody listened. Asking again does no harm. A phone may
   * lack it, and then sends them by itself.
   */
  deliverKeptRequests?(): void;

  /** Without a workout, the record is empty. An error's name tells why the request was refused. */
  onStartLiveWorkout(
    bridgeRequestID: string,
    workout: Partial<AnsweredLiveWorkout>,
    errorName: string | null,
  ): void;
  /** The summary's id is that of the service's record. */
  onStopLiveWorkout(
    bridgeRequestID: string,
    workout: Partial<AnsweredLiveWorkout>,
    summary: { sessionID?: string },
    hasSummary: boolean,
    errorName: string | null,
  ): void;

  /** Never rejects: what went wrong is in the answer. Some phones can't ask. */
  getAccessoryFitnessSessionState?(accessory: Accessory): Promise<AccessoryFitnessSessionState>;
}

export const BivoModule = nativeModule<BivoContract>('BivoModule');

const onBivoEvent = nativeEvent<BivoEvent>('BivoModule', 'BivoEvent', BivoEventSchema);

/** The phone keeps requests for the first listener. */
export const addBivoEventListener: NativeEventSource<BivoEvent> = (listener) => {
  const stopListening = onBivoEvent(listener);
  BivoModule.deliverKeptRequests?.();
  return stopListening;
};
