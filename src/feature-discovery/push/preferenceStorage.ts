import * as v from 'valibot';

import {
  createPersonMemory,
  createPersonRecord,
  removePersonRecords,
} from '#platform/authentication';
import { createSerialQueue } from '#platform/utilities';

import { PushPreferencesSchema } from './PushPreferences';
import { pushMetrics } from './telemetry';

const RECORD = 'pushNotificationPreferences';

const ToldPreferences = v.object({
  /** The phone's address, which may change. */
  endpointId: v.string(),
  preferences: PushPreferencesSchema,
});

export type ToldPreferences = v.InferOutput<typeof ToldPreferences>;

const told = createPersonRecord(RECORD, ToldPreferences);

const inTurn = createSerialQueue();
const round = createPersonMemory(() => ({}));

/**
 * Runs updates one after another, even for different persons, so that one person's update can't
 * arrive after the next one's. An update is canceled when the preferences are cleared or the person
 * changes, and has to check for that.
 */
export function queueUpdate(update: (isCancelled: () => boolean) => Promise<void>): Promise<void> {
  const ownRound = round.get();
  return inTurn(() => update(() => round.get() !== ownRound));
}

/**
 * The preferences that the service last accepted for the current person. Null if they aren't known.
 */
export const getPreferencesFromAsyncStorage = pushMetrics.decorateAsync(
  'getPreferencesFromAsyncStorage',
)(told.read);

export const savePreferencesInAsyncStorage = pushMetrics.decorateAsync(
  'savePreferencesInAsyncStorage',
)(told.write);

/**
 * Forgets these preferences. Call it before a request, as the service may change them without an
 * answer.
 */
export const forgetToldPreferences = () => removePersonRecords(RECORD);

/**
 * Clears the preferences and cancels the updates under way, so that the next one is sent in any
 * case.
 */
export const clearPreferencesInAsyncStorage = pushMetrics.decorateAsync(
  'clearPreferencesInAsyncStorage',
)(() => {
  round.clear();
  return forgetToldPreferences();
});
