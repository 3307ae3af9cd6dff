// Live workouts that begin or end outside the application, on the band or with a video.

import * as v from 'valibot';

import { ifReadable } from '../ifReadable';
import { nativeEvent, type NativeEventSource } from '../nativeEvent';
import { nativeModule } from '../nativeModule';
import type { Accessory } from './accessory';

const BivoEventSchema = v.variant('eventType', [
  v.object({
    eventType: v.literal('START'),
    /** The request's id. It's the same if the request is repeated. */
    bridgeRequestID: v.string(),
    /** The workout's type, which is a session subtype, or an unknown one from a newer band. */
    activityType: v.string(),
    /** Where the workout began: "DataSync" means on the band, and "Playback" with a video. */
    activitySessionOrigin: v.picklist(['ActivityDomain', 'Playback', 'DataSync']),
    /** The content that the video shows. */
    contentID: ifReadable(v.string()),
  }),
  v.object({
    eventType: v.literal('STOP'),
    bridgeRequestID: v.string(),
    /** The workout's id, which may come back in capitals, as iOS writes them. */
    sessionID: ifReadable(v.pipe(v.string(), v.toLowerCase())),
    /** Whether to answer only after the session's last update. */
    waitForFinalSummary: v.boolean(),
    /** The workout's version, as a decimal number in a text. It's the `sequenceID` of the band's own. */
    versionSequenceNumber: ifReadable(v.string()),
  }),
]);
export type BivoEvent = v.InferOutput<typeof BivoEventSchema>;

export interface BivoEvents {
  BivoEvent: v.InferInput<typeof BivoEventSchema>;
}

/** The fields of a workout that the phone and the band read from the answer. */
export interface AnsweredLiveWorkout {
  /** The workout's id, which the band's own session also uses. */
  sessionID: string;
  activityType: string;
  /** The start. This and the other times are ISO 8601 texts. */
  startTime: string;
  endTime?: string | undefined;
  versionSequenceNumber: string;
}

/** The band's own record of a workout that was started on it. */
export interface AccessoryFitnessSession {
  /** The workout's id, perhaps in capitals. */
  sessionUUID: string;
  /**
   * The workout's state. "Idle" means that it has ended, and the other fields are about that
   * workout.
   */
  state: 'Active' | 'Paused' | 'Idle';
  /**
   * How many pauses, resumes and stops there were, as a decimal number in a text. It's "0" at first, so
   * an odd number means a pause while the workout lasts.
   */
  sequenceID: string;
  activityType: string;
  /** The duration in seconds, without the pauses. */
  sessionActiveDuration: number;
  sessionOrigin: string;
  /**
   * The workout's start. This and the next time are ISO 8601 texts. The event is the latest start,
   * pause, resume or stop.
   */
  sessionStartTimestamp: string;
  sessionEventTimestamp: string;
}

export interface AccessoryFitnessSessionState {
  /** Why the band couldn't be asked, such as "NOT_CONNECTED". Its workout may still be running. */
  errorCode?: string | null;
  /** The band's workout. Null after an error, and if no workout was ever started on the band. */
  fitnessSession: AccessoryFitnessSession | null;
}

export interface BivoContract {
  /**
   * Delivers requests that came before anybody listened. It can be called repeatedly. Phones
   * without this deliver them automatically.
   */
  deliverKeptRequests?(): void;

  /**
   * Answers a request to start a workout. If there is none, the record is empty. An error's name
   * says why the request was refused.
   */
  onStartLiveWorkout(
    bridgeRequestID: string,
    workout: Partial<AnsweredLiveWorkout>,
    errorName: string | null,
  ): void;
  /** Answers a request to stop a workout. The summary's id is that of the service's record. */
  onStopLiveWorkout(
    bridgeRequestID: string,
    workout: Partial<AnsweredLiveWorkout>,
    summary: { sessionID?: string },
    hasSummary: boolean,
    errorName: string | null,
  ): void;

  /**
   * Asks the band for its workout. Never rejects, as errors are part of the answer. Some phones
   * don't have this.
   */
  getAccessoryFitnessSessionState?(accessory: Accessory): Promise<AccessoryFitnessSessionState>;
}

export const BivoModule = nativeModule<BivoContract>('BivoModule');

const onBivoEvent = nativeEvent<BivoEvent>('BivoModule', 'BivoEvent', BivoEventSchema);

/** Listens to requests. The phone keeps them until there's a first listener. */
export const addBivoEventListener: NativeEventSource<BivoEvent> = (listener) => {
  const stopListening = onBivoEvent(listener);
  BivoModule.deliverKeptRequests?.();
  return stopListening;
};
