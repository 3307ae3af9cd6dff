// The phone's record of conversations, and what befalls it.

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

/** The ids of conversations under analysis. After a reload of the preview, that begins again. */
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

/** A sync brings what the band has heard, whosever it is. */
export function collectConversations(identity: BandIdentity): void {
  for (const conversation of takeHeard(identity)) {
    addConversation({ ...conversation, status: 'Pending', uploadState: 'NotUploaded' });
  }
  analysePending();
}

/** What the phone itself has recorded, once it is analysed. */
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
