// Recordings of the phone's own microphone, for the live view and the journal.

import type {
  LiveRecorderModule,
  LiveSentimentEvents,
  SentimentContract,
  StartRecordingErrorCode,
  VoiceJournalContract,
} from '#native';
import { simulatedState } from '#simulator/state';

import { wait } from '../band/wait';
import { onKill } from '../bridge/runningApplication';
import { simulateModule } from '../bridge/simulateModule';
import { permissions } from '../modules/permissions';
import { platform } from '../modules/platform';
import { toNativeSession, type Conversation, type Mood } from './conversations';
import { failure, requirePerson } from './person';
import { keepRecording } from './sessions';
import { voiceMemory } from './voiceMemory';

interface Recording {
  by: 'live' | 'journal';
  personId: string;
  start: number;
}

const recording = simulatedState<Recording | null>('phone.recording', () => null, {
  fleeting: true,
});
const speech = simulatedState<readonly Mood[]>('phone.recording.speech', () => [
  'happy',
  'neutral',
  'calm',
]);
const analysisMs = simulatedState('phone.recording.analysisMs', () => 1000);
const nextFailure = simulatedState<StartRecordingErrorCode | null>(
  'phone.recording.failure',
  () => null,
);

onKill(() => recording.set(null));

function begin(by: Recording['by']) {
  const personId = requirePerson();
  if (permissions.statusOf('microphone') !== 'granted') throw failure('PERMISSION_DENIED');
  recording.set({ by, personId, start: Date.now() });
}

/** The analyzed conversation. Null if there was no speech, or none of a known voice. */
async function analyse({ by, personId, start }: Recording): Promise<Conversation | null> {
  const said = speech.get();
  const end = Date.now();
  await wait(analysisMs.get());
  if (said.length === 0 || !voiceMemory.of(personId).hasProfile) return null;

  const mode = by === 'live' ? 'Live' : 'Manual';
  const conversation = { id: `said-${start}`, personId, start, end, moods: said, mode } as const;
  keepRecording(conversation);
  return conversation;
}

async function startLive() {
  if (recording.get()) return;
  const errorCode = nextFailure.get();
  try {
    if (!errorCode) begin('live');
  } catch (error) {
    return emit('LiveSentimentViewManager:onRecordingStartFailed', {
      errorCode: error instanceof Error ? error.message : 'UNKNOWN_ERROR',
    });
  }
  nextFailure.set(null);
  if (errorCode) emit('LiveSentimentViewManager:onRecordingStartFailed', { errorCode });
  else emit('LiveSentimentViewManager:onRecordingStarted', {});
}

async function stopLive() {
  const stopped = recording.get();
  if (stopped?.by !== 'live') return;
  recording.set(null);
  emit('LiveSentimentViewManager:onRecordingStopped', {});
  void analyse(stopped).then((conversation) =>
    conversation
      ? emit('LiveSentimentViewManager:onSessionCompleted', { sessionId: conversation.id })
      : emit('LiveSentimentViewManager:onSessionInvalid', {}),
  );
}

const { emit } = simulateModule<SentimentContract, LiveSentimentEvents>('Sentiment', {
  stopRecording: stopLive,
  createWorkflowAndSubmitZeros: async () => false,
});

simulateModule<LiveRecorderModule>('LiveRecorder', {
  get isRecording() {
    return recording.get()?.by === 'live';
  },
  startRecording: startLive,
  stopRecording: stopLive,
});

simulateModule<VoiceJournalContract>(
  'VoiceJournalViewManager',
  {
    startRecording: async () => begin('journal'),
    async stopRecording() {
      const stopped = recording.get();
      if (stopped?.by !== 'journal') return null;
      recording.set(null);
      const conversation = await analyse(stopped);
      return (
        conversation &&
        toNativeSession({ ...conversation, status: 'Normal', uploadState: 'NotUploaded' })
      );
    },
  },
  { isPresent: () => platform.current().name === 'ios' },
);

/** Recordings with the phone's own microphone, and their analysis. */
export const voiceRecording = {
  isRunning: () => recording.get() !== null,
  /** Sets the moods of what is said in each recording from now on. Without any, nothing is said. */
  say: (...said: Mood[]) => speech.set(said),
  speech: () => speech.get(),
  /** Sets how long the analysis takes. At first it's a second. */
  setAnalysisTime: (ms: number) => analysisMs.set(ms),
  analysisTime: () => analysisMs.get(),
  failNextStart: (code: StartRecordingErrorCode) => nextFailure.set(code),
};
