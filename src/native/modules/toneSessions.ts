import * as v from 'valibot';

import { ifReadable } from '../ifReadable';
import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';
import type { OpenText } from '../openText';

/** An analyzed part of a conversation. */
export interface NativeToneSegment {
  id: string;
  /** The start as an ISO date-time, like all times here. */
  startTime: string;
  durationMillis: number;
  /** The positivity from 0 to 100. The energy has the same range. */
  positivity: number;
  energy: number;
  descriptors: string[];
  confidence: number;
  /** The bin of positivity and energy, from 0 to 4. */
  peBin: number;
  activationNotability: number;
  valenceNotability: number;
  notabilityVersion: string;
}

/** A conversation that is stored on the phone. */
export interface NativeToneSession {
  id: string;
  startTime: string;
  durationMillis: number;
  segmentCount: number;
  positivity: number;
  energy: number;
  descriptors: string[];
  /** The most frequent bin. It's -1 if there is none, as while the analysis is running. */
  peBin: number;
  /** The share of each bin in the conversation. */
  peBinDistribution: number[];
  mode: OpenText<'Manual' | 'Live' | 'Auto' | 'Unknown'>;
  isEmpty: boolean;
  /**
   * The session's status. "Pending" means that the analysis is running: the number of segments is
   * known, but not their values.
   */
  status: OpenText<'Normal' | 'Pending'>;
  mlisUploadState: OpenText<'NotUploaded' | 'Uploaded' | 'Rejected'>;
}

/** The current person's conversations on this phone. Nobody else can read them. */
export interface ToneSessionStoreContract {
  /** Conversations that began in this period, the earliest first. */
  getSessions(from: string, until: string): Promise<NativeToneSession[]>;
  /** A single conversation. Rejects with "UNKNOWN_SESSION" if there is none. */
  getSession(sessionId: string): Promise<NativeToneSession>;
  /** The segments in the order in which they were spoken. Rejects like `getSession`. */
  getSegmentsBySessionIdAndTime(sessionId: string): Promise<NativeToneSegment[]>;
  /**
   * Deletes a conversation, and removes it from the upload queue. If there is none, that's no
   * failure.
   */
  deleteSession(sessionId: string): Promise<void>;
  /**
   * Adds every analyzed session to the upload queue again, including those that were uploaded or
   * rejected.
   */
  scheduleUploadOfAllSessions(): Promise<void>;
}

export const ToneSessionStore = nativeModule<ToneSessionStoreContract>('ToneSessionStore');

/** An utterance. Only the fields that pages show are required. */
const QueuedUtteranceSchema = v.object({
  id: ifReadable(v.string()),
  startTime: v.string(),
  durationMillis: v.number(),
  positivity: v.number(),
  energy: v.number(),
  /**
   * The weights of the words from `getDescriptorOrder`, in the same order. Empty if there are none.
   */
  descriptorVector: v.fallback(v.array(v.number()), []),
  /** How certain the analysis is. By default it's as certain as the session. */
  confidence: v.fallback(v.number(), 1),
  peBin: v.number(),
  /** How notable the utterance is. By default it isn't. */
  activationNotability: v.fallback(v.number(), 0),
  valenceNotability: v.fallback(v.number(), 0),
  notabilityVersion: v.fallback(v.string(), ''),
});

/** A session for the upload. The phone's own record contains more, which must not be sent. */
export const QueuedToneSessionSchema = v.object({
  sessionId: v.string(),
  startTime: v.string(),
  endTime: v.string(),
  /** The session's subtype, such as "VbmAutoDutyCycle". */
  sessionSubtype: v.string(),
  activation: v.number(),
  valence: v.number(),
  positivity: v.number(),
  energy: v.number(),
  activationConfidence: v.number(),
  valenceConfidence: v.number(),
  pe2DBin: v.number(),
  pe2DBinDist: v.array(v.number()),
  clusterVector: v.array(v.number()),
  descriptorVector: v.array(v.number()),
  /** The utterances. Unreadable ones are undefined, as somebody has spoken all the same. */
  utterances: v.array(ifReadable(QueuedUtteranceSchema)),
});
export type QueuedToneSession = v.InferOutput<typeof QueuedToneSessionSchema>;

const UploadEventSchema = v.object({
  queueItemId: v.string(),
  /** The person whose conversation it is, even if somebody else is signed in now. */
  personId: ifReadable(v.string()),
  /** A `QueuedToneSession`. The listener has to parse it, as even a damaged one needs an answer. */
  session: v.unknown(),
});
export type TelvoUploadEvent = v.InferOutput<typeof UploadEventSchema>;

export interface TelvoUploadResult {
  queueItemId: string;
  sessionId: string;
  /** The version of the stored record. It's empty if nothing was stored. */
  version: string;
  /**
   * The upload's result. With "REJECT", the session stays on the phone, and isn't queued again
   * automatically.
   */
  status: 'SUCCESS' | 'FAILURE' | 'REJECT' | 'NO_NETWORK';
  message: string;
}

export interface TelvoUploadQueueContract {
  /**
   * Reports the result of an upload. Queues without this decide themselves which items to send
   * again.
   */
  setUploadResult?(result: TelvoUploadResult): Promise<void>;
}

export interface TelvoUploadQueueEvents {
  /**
   * A session for the upload. New listeners get all that wait. An item is sent again after 60
   * seconds, unless it was stored or rejected. Several may come at once, and one may come twice.
   */
  VbmTelvoUploadEvent: TelvoUploadEvent;
}

export const TelvoUploadQueueManager =
  nativeModule<TelvoUploadQueueContract>('TelvoUploadQueueManager');

export const onTelvoUpload = nativeEvent<TelvoUploadEvent>(
  'TelvoUploadQueueManager',
  'VbmTelvoUploadEvent',
  UploadEventSchema,
);

/**
 * Deletes the current person's data. When a call settles, they are gone, including those in the
 * upload queue.
 */
export interface UserDataEraserContract {
  /** Deletes the sessions. */
  eraseHistoricalLocalData(): Promise<void>;
  /**
   * Deletes the sessions, the phone's voice profile, the recordings of its prompts, and the
   * settings.
   */
  eraseAllLocalData(): Promise<void>;
}

export const UserDataEraser = nativeModule<UserDataEraserContract>('UserDataEraser');
