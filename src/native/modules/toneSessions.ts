import * as v from 'valibot';

import { ifReadable } from '../ifReadable';
import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';
import type { OpenText } from '../openText';

/** One analysed stretch of speech. */
export interface NativeToneSegment {
  id: string;
  /** An ISO date-time, as all times here. */
  startTime: string;
  durationMillis: number;
  /** From 0 to 100, as is the energy. */
  positivity: number;
  energy: number;
  descriptors: string[];
  confidence: number;
  /** From 0 to 4. */
  peBin: number;
  activationNotability: number;
  valenceNotability: number;
  notabilityVersion: string;
}

/** One conversation, as the phone keeps it. */
export interface NativeToneSession {
  id: string;
  startTime: string;
  durationMillis: number;
  segmentCount: number;
  positivity: number;
  energy: number;
  descriptors: string[];
  peBin: number;
  /** How much of the speech fell into each bin. */
  peBinDistribution: number[];
  mode: OpenText<'Manual' | 'Live' | 'Auto' | 'Unknown'>;
  isEmpty: boolean;
  /** "Pending" while the analysis runs: its segments are counted, but their figures aren't known. */
  status: OpenText<'Normal' | 'Pending'>;
  mlisUploadState: OpenText<'NotUploaded' | 'Uploaded' | 'Rejected'>;
}

/** The current person's conversations on this phone. To anybody else there are none. */
export interface ToneSessionStoreContract {
  /** The conversations that began in this time, the earliest first. */
  getSessions(from: string, until: string): Promise<NativeToneSession[]>;
  /** Rejects with "UNKNOWN_SESSION" when there is none. */
  getSession(sessionId: string): Promise<NativeToneSession>;
  /** In the order in which they were spoken. Rejects as `getSession` does. */
  getSegmentsBySessionIdAndTime(sessionId: string): Promise<NativeToneSegment[]>;
  /** Also takes it out of the upload queue. Settles as well when there was none. */
  deleteSession(sessionId: string): Promise<void>;
  /** Queues every analysed session anew, also those that were uploaded or rejected. */
  scheduleUploadOfAllSessions(): Promise<void>;
}

export const ToneSessionStore = nativeModule<ToneSessionStoreContract>('ToneSessionStore');

/** Only what pages show of an utterance has to be there. */
const QueuedUtteranceSchema = v.object({
  id: ifReadable(v.string()),
  startTime: v.string(),
  durationMillis: v.number(),
  positivity: v.number(),
  energy: v.number(),
  /** One weight for each word of `getDescriptorOrder`, in its order, if it has them. */
  descriptorVector: v.fallback(v.array(v.number()), []),
  /** As certain as the session is. */
  confidence: v.fallback(v.number(), 1),
  peBin: v.number(),
  /** What nobody has judged doesn't stand out. */
  activationNotability: v.fallback(v.number(), 0),
  valenceNotability: v.fallback(v.number(), 0),
  notabilityVersion: v.fallback(v.string(), ''),
});

/** A session for upload. The phone's own record holds more, which must not leave it. */
export const QueuedToneSessionSchema = v.object({
  sessionId: v.string(),
  startTime: v.string(),
  endTime: v.string(),
  /** Such as "VbmAutoDutyCycle". */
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
  /** Each that can't be read leaves its place: somebody has spoken all the same. */
  utterances: v.array(ifReadable(QueuedUtteranceSchema)),
});
export type QueuedToneSession = v.InferOutput<typeof QueuedToneSessionSchema>;

const UploadEventSchema = v.object({
  queueItemId: v.string(),
  /** Whose conversation it is, whoever is signed in now. */
  personId: ifReadable(v.string()),
  /** A `QueuedToneSession`, to be parsed by the listener: a broken one wants its answer too. */
  session: v.unknown(),
});
export type TelvoUploadEvent = v.InferOutput<typeof UploadEventSchema>;

export interface TelvoUploadResult {
  queueItemId: string;
  sessionId: string;
  /** The stored record's version. Empty when nothing was stored. */
  version: string;
  /** "REJECT" leaves the session on the phone, and it isn't queued again by itself. */
  status: 'SUCCESS' | 'FAILURE' | 'REJECT' | 'NO_NETWORK';
  message: string;
}

export interface TelvoUploadQueueContract {
  /** A queue without it decides by itself what it hands over again. */
  setUploadResult?(result: TelvoUploadResult): Promise<void>;
}

export interface TelvoUploadQueueEvents {
  /**
   * Whoever starts to listen hears of all that wait. An item comes again 60 s after it was handed
   * over, unless it was stored or rejected. Many may come at once, and one may come twice.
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

/** Erases what is the current person's. It's gone once a call settles, the upload queue's items included. */
export interface UserDataEraserContract {
  /** The sessions. */
  eraseHistoricalLocalData(): Promise<void>;
  /** The sessions, the phone's voice profile, the sound of its prompts, and the settings. */
  eraseAllLocalData(): Promise<void>;
}

export const UserDataEraser = nativeModule<UserDataEraserContract>('UserDataEraser');
