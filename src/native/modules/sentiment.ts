// The phone's own recordings of conversations, and their analysis.

import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';
import { openText, type OpenText } from '../openText';
import type { NativeToneSession } from './toneSessions';

export type StartRecordingErrorCode =
  /** The voice profile is still being prepared. */
  | 'SPEAKER_EMBEDDING_GENERATION_IN_PROGRESS'
  /** The previous recording is still being stored. */
  | 'UNRELEASED_LIVE_MODE_RESOURCES';

export interface SentimentContract {
  /** On iOS, ends the recording of the live view, if there is one. */
  stopRecording(): Promise<void>;
  /** For developers: analyzes silence, and returns whether it contained a voice. */
  createWorkflowAndSubmitZeros(): Promise<boolean>;
}

export const Sentiment = nativeModule<SentimentContract>('Sentiment');

const StartFailureSchema = v.object({
  errorCode: v.fallback(openText<StartRecordingErrorCode>(), ''),
});
const SessionSchema = v.object({ sessionId: v.string() });

/** Events of the view in `#native/live-sentiment`. */
export interface LiveSentimentEvents {
  'LiveSentimentViewManager:onRecordingStarted': unknown;
  'LiveSentimentViewManager:onRecordingStartFailed': {
    errorCode: OpenText<StartRecordingErrorCode>;
  };
  'LiveSentimentViewManager:onRecordingStopped': unknown;
  /** Sent some time after the stop, when the session is in `ToneSessionStore`. */
  'LiveSentimentViewManager:onSessionCompleted': { sessionId: string };
  /** Sent after the stop if there was nothing to analyze. */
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

/** Records for the browser's form of the live view. On a phone, the view does this itself. */
export interface LiveRecorderModule {
  readonly isRecording: boolean;
  startRecording(): Promise<void>;
  stopRecording(): Promise<void>;
}

export const NativeLiveRecorder = nativeModule<LiveRecorderModule>('LiveRecorder');

/** The voice journal. Only iOS has it: check `hasNativeModule('VoiceJournalViewManager')`. */
export interface VoiceJournalContract {
  startRecording(): Promise<void>;
  /** Ends the recording. Returns the analyzed session, or null if nobody spoke. */
  stopRecording(): Promise<NativeToneSession | null>;
}

export const VoiceJournalViewManager =
  nativeModule<VoiceJournalContract>('VoiceJournalViewManager');
