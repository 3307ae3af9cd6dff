import type { TelvoUploadQueueContract, TelvoUploadQueueEvents } from '#native';
import { simulatedState } from '#simulator/state';

import { wait } from '../band/wait';
import { onSubscribe, runningConnection } from '../bridge/runningApplication';
import { simulateModule } from '../bridge/simulateModule';
import { toQueuedSession } from './conversations';
import { changeConversation, findConversation } from './conversationStore';

const REPEAT_MS = 60_000;
const MODULE = 'TelvoUploadQueueManager';
const EVENT = 'VbmTelvoUploadEvent';

interface Item {
  queueItemId: string;
  sessionId: string;
  personId: string;
  /** A broken record that replaces the conversation's own. */
  broken?: unknown;
}

const UTTERANCE = {
  id: true,
  startTime: true,
  durationMillis: true,
  positivity: true,
  energy: true,
  confidence: true,
  peBin: true,
  activationNotability: true,
  valenceNotability: true,
  notabilityVersion: true,
} as const;

const SESSION = {
  sessionId: true,
  startTime: true,
  endTime: true,
  sessionSubtype: true,
  activation: true,
  valence: true,
  positivity: true,
  energy: true,
  activationConfidence: true,
  valenceConfidence: true,
  pe2DBin: true,
  pe2DBinDist: true,
  clusterVector: true,
  descriptorVector: true,
  utterances: [UTTERANCE],
} as const;

const items = simulatedState<readonly Item[]>('phone.toneUploads', () => []);
const itemCount = simulatedState('phone.toneUploads.count', () => 0);
/** When each item was last handed over. Its 60 seconds begin anew each time. */
const latest = simulatedState('phone.toneUploads.latest', () => new Map<string, object>(), {
  fleeting: true,
});

const { emit } = simulateModule<TelvoUploadQueueContract, TelvoUploadQueueEvents>(
  MODULE,
  {
    async setUploadResult({ queueItemId, status }) {
      const item = items.get().find((one) => one.queueItemId === queueItemId);
      if (!item || (status !== 'SUCCESS' && status !== 'REJECT')) return;
      items.update((all) => all.filter((one) => one !== item));
      const uploadState = status === 'SUCCESS' ? 'Uploaded' : 'Rejected';
      changeConversation(item.sessionId, { uploadState });
    },
  },
  {
    subjectOf: (result) => String(Reflect.get(Object(result), 'status')),
    extras: ['setUploadResult'],
    promises: { [EVENT]: { queueItemId: true, session: SESSION } },
  },
);

function tell({ queueItemId, sessionId, personId, broken }: Item) {
  const conversation = findConversation(sessionId);
  const session = broken ?? (conversation && toQueuedSession(conversation));
  emit(EVENT, { queueItemId, personId, session });
}

/** Hands an item to the application. If none is running, the next one hears of it as it listens. */
function handOver(item: Item): void {
  if (!runningConnection() || !items.get().includes(item)) return;

  const turn = {};
  latest.get().set(item.queueItemId, turn);
  tell(item);
  void wait(REPEAT_MS).then(() => {
    if (latest.get().get(item.queueItemId) === turn) handOver(item);
  });
}

const handOverAll = () => items.get().forEach(handOver);

onSubscribe(MODULE, EVENT, handOverAll);

function add(item: Omit<Item, 'queueItemId'>) {
  itemCount.update((count) => count + 1);
  const added = { ...item, queueItemId: `upload-${itemCount.get()}` };
  items.update((all) => [...all, added]);
  handOver(added);
}

export function queueConversation({ id, personId }: { id: string; personId: string }): void {
  if (!items.get().some(({ sessionId }) => sessionId === id)) add({ sessionId: id, personId });
}

/** Removes the items that belong to these conversations. */
export function unqueue(sessionIds: readonly string[]): void {
  items.update((all) => all.filter(({ sessionId }) => !sessionIds.includes(sessionId)));
}

/** The conversations that wait for the application to upload them. */
export const toneUploads = {
  /** All waiting items, the oldest first, whoever they belong to. */
  items: () => items.get(),
  /** Hands all items over again, as the queue does by itself after a minute. */
  repeat: handOverAll,
  /** Adds an item whose session the application can't read. */
  addBroken: (personId: string, session: unknown = { sessionId: 'broken' }) =>
    add({ personId, sessionId: 'broken', broken: session }),
};
