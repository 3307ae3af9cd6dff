import { simulatedState } from '#simulator/state';

import type { StoredConversation } from './conversations';

/** Everybody's conversations, in the order in which they came to the phone. */
const stored = simulatedState<readonly StoredConversation[]>('phone.conversations', () => []);

export const listConversations = (personId: string): readonly StoredConversation[] =>
  stored.get().filter((one) => one.personId === personId);

export const findConversation = (id: string) => stored.get().find((one) => one.id === id);

export const pendingConversations = () => stored.get().filter(({ status }) => status === 'Pending');

export function addConversation(conversation: StoredConversation): void {
  stored.update((all) => [...all, conversation]);
}

export function changeConversation(id: string, change: Partial<StoredConversation>): void {
  stored.update((all) => all.map((one) => (one.id === id ? { ...one, ...change } : one)));
}

export function removeConversations(ids: readonly string[]): void {
  stored.update((all) => all.filter(({ id }) => !ids.includes(id)));
}
