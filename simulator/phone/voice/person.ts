import type { VoiceErrorCode } from '#native';
import { simulatedState } from '#simulator/state';

import { nativeError } from '../bridge/nativeError';
import { currentPersonId } from '../modules/authentication';

export const failure: (code: VoiceErrorCode) => Error = nativeError;

export function requirePerson(): string {
  const personId = currentPersonId();
  if (personId === null) throw failure('NOT_LOGGED_IN');
  return personId;
}

/** State with one value for each person, which outlives sign-out and restart. */
export function personState<Value>(name: string, createInitial: () => Value) {
  const values = simulatedState<Partial<Record<string, Value>>>(name, () => ({}));
  const of = (personId: string): Value => values.get()[personId] ?? createInitial();
  return {
    of,
    change: (personId: string, change: Partial<Value>) =>
      values.update((all) => ({ ...all, [personId]: { ...of(personId), ...change } })),
    forget: (personId: string) => values.update((all) => ({ ...all, [personId]: undefined })),
  };
}
