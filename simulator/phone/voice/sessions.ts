// The phone's conversations, and what happens to them.

import type { ToneSessionStoreContract, UserDataEraserContract } from '#native';
import { simulatedState } from '#simulator/state';

import { takeHeard } from '../band/ear/ear';
import type { BandIdentity } from '../band/models';
import { wait } from '../band/wait';
import { onStart } from '../bridge/runningApplication';
import { simulateModule } from '../bridge/simulateModule';
import { currentPersonId } from '../modules/authentication';
import { segmentsOf, toNativeSession, type Conversation } from './conversations';
import {
  addConversation,
  changeConversation,
  findConversation,
  listConversations,
  pendingConversations,
  removeConversations,
} from './conversationStore';
import { failure, requirePerson } from './person';
import { queueConversation, unqueue } from './uploadQueue';
import { toneSettings, voiceMemory } from './voiceMemory';

const ANALYSIS_MS = 2000;

/**
 * The ids of conversations that are being analyzed. After a reload of the preview, the analysis
 * begins again.
 */
const analysing = simulatedState('phone.conversations.analysing', () => new Set<string>(), {
  fleeting: true,
});

async function analyse(id: string) {
  if (analysing.get().has(id)) return;
  analysing.get().add(id);
  await wait(ANALYSIS_MS);
  const conversation = findConversation(id);
  if (!conversation) return;
  changeConversation(id, { status: 'Normal' });
  queueConversation(conversation);
}

const analysePending = () => pendingConversations().forEach(({ id }) => void analyse(id));

onStart(analysePending);

/** Brings the conversations that the band has heard to the phone, whoever they belong to. */
export function collectConversations(identity: BandIdentity): void {
  for (const conversation of takeHeard(identity)) {
    addConversation({ ...conversation, status: 'Pending', uploadState: 'NotUploaded' });
  }
  analysePending();
}

/** Stores a recording of the phone itself, once it is analyzed. */
export function keepRecording(conversation: Conversation): void {
  addConversation({ ...conversation, status: 'Normal', uploadState: 'NotUploaded' });
  queueConversation(conversation);
}

const own = () => listConversations(currentPersonId() ?? '');

function requireOwn(sessionId: string) {
  const conversation = own().find(({ id }) => id === sessionId);
  if (!conversation) throw failure('UNKNOWN_SESSION');
  return conversation;
}

function remove(ids: readonly string[]) {
  removeConversations(ids);
  unqueue(ids);
}

simulateModule<ToneSessionStoreContract>('ToneSessionStore', {
  getSessions: async (from, until) =>
    own()
      .filter(({ start }) => start >= Date.parse(from) && start < Date.parse(until))
      .toSorted((a, b) => a.start - b.start)
      .map(toNativeSession),
  getSession: async (sessionId) => toNativeSession(requireOwn(sessionId)),
  getSegmentsBySessionIdAndTime: async (sessionId) => segmentsOf(requireOwn(sessionId)),
  deleteSession: async (sessionId) =>
    remove(own().flatMap(({ id }) => (id === sessionId ? id : []))),
  async scheduleUploadOfAllSessions() {
    own()
      .filter(({ status }) => status === 'Normal')
      .forEach(queueConversation);
  },
});

const eraseHistory = (personId: string) => remove(listConversations(personId).map(({ id }) => id));

simulateModule<UserDataEraserContract>('UserDataEraser', {
  eraseHistoricalLocalData: async () => eraseHistory(requirePerson()),
  async eraseAllLocalData() {
    const personId = requirePerson();
    eraseHistory(personId);
    voiceMemory.forget(personId);
    toneSettings.forget(personId);
  },
});
