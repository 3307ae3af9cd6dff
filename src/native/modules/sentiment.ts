// What the phone itself records of a conversation, and makes of it.

import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';
import { openText, type OpenText } from '../openText';
import type { NativeToneSession } from './toneSessions';

export type StartRecordingErrorCode =
  /** The voice profile is still being made ready. */
  | 'SPEAKER_EMBEDDING_GENERATION_IN_PROGRESS'
  /** The recording before it is still being put away. */
  | 'UNRELEASED_LIVE_MODE_RESOURCES';

export interface SentimentContract {
  /** On iOS: ends the recording of the live view, if there is one. */
  stopRecording(): Promise<void>;
  /** For developers: analyses silence, and answers whether that had a voice in it. */
  createWorkflowAndSubmitZeros(): Promise<boolean>;
}

export const Sentiment = nativeModule<SentimentContract>('Sentiment');

const StartFailureSchema = v.object({
  errorCode: v.fallback(openText<StartRecordingErrorCode>(), ''),
});
const SessionSchema = v.object({ sessionId: v.string() });

/** What the view in `#native/live-sentiment` tells. */
export interface LiveSentimentEvents {
  'LiveSentimentViewManager:onRecordingStarted': unknown;
  'LiveSentimentViewManager:onRecordingStartFailed': {
    errorCode: OpenText<StartRecordingErrorCode>;
  };
  'LiveSentimentViewManager:onRecordingStopped': unknown;
  /** After the stop: `ToneSessionStore` has the session by then. It may take long. */
  'LiveSentimentViewManager:onSessionCompleted': { sessionId: string };
  /** After the stop: there was nothing to analyse. */
  'LiveSentimentViewManager:onSessionInvalid': unknown;
}

function liveEvent<Name extends keyof LiveSentimentEvents>(
  name: Name,
  schema: v.GenericSchema<unknown, LiveSentimentEvents[Name]>,
) {
  return nativeEvent('Sentiment', name, schema);
}

export const onLiveRecordingStarted = liveEvent(
  'LiveSentimentViewManager:onRecordingStarted',
  v.unknown(),
);
export const onLiveRecordingStartFailed = liveEvent(
  'LiveSentimentViewManager:onRecordingStartFailed',
  StartFailureSchema,
);
export const onLiveRecordingStopped = liveEvent(
  'LiveSentimentViewManager:onRecordingStopped',
  v.unknown(),
);
export const onLiveSessionCompleted = liveEvent(
  'LiveSentimentViewManager:onSessionCompleted',
  SessionSchema,
);
export const onLiveSessionInvalid = liveEvent(
  'LiveSentimentViewManager:onSessionInvalid',
  v.unknown(),
);

/** For the browser's form of the live view: on a phone, the view records by itself. */
export interface LiveRecorderModule {
  readonly isRecording: boolean;
  startRecording(): Promise<void>;
  stopRecording(): Promise<void>;
}

export const NativeLiveRecorder = nativeModule<LiveRecorderModule>('LiveRecorder');

/** The voice journal, on iOS alone: ask `hasNativeModule('VoiceJournalViewManager')`. */
export interface VoiceJournalContract {
  startRecording(): Promise<void>;
  /** The analysed session, or null when nothing was said. */
  stopRecording(): Promise<NativeToneSession | null>;
}

export const VoiceJournalViewManager =
  nativeModule<VoiceJournalContract>('VoiceJournalViewManager');
