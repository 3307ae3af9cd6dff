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
  /** The phone's address, which may be renewed. */
  endpointId: v.string(),
  preferences: PushPreferencesSchema,
});

export type ToldPreferences = v.InferOutput<typeof ToldPreferences>;

const told = createPersonRecord(RECORD, ToldPreferences);

const inTurn = createSerialQueue();
const round = createPersonMemory(() => ({}));

/**
 * Updates run one after another, whoever's they are: so what one person has sent last never arrives
 * after the next one's. One is cancelled when the preferences are cleared or the person changes, and
 * has to ask whether it is.
 */
export function queueUpdate(update: (isCancelled: () => boolean) => Promise<void>): Promise<void> {
  const ownRound = round.get();
  return inTurn(() => update(() => round.get() !== ownRound));
}

/** What the service has last accepted for the current person, or null if that isn't known. */
export const getPreferencesFromAsyncStorage = pushMetrics.decorateAsync(
  'getPreferencesFromAsyncStorage',
)(told.read);

export const savePreferencesInAsyncStorage = pushMetrics.decorateAsync(
  'savePreferencesInAsyncStorage',
)(told.write);

/** For what comes before a request: the service may do what it's asked without an answer. */
export const forgetToldPreferences = () => removePersonRecords(RECORD);

/** Also cancels the updates under way, so that the next one reaches the service for sure. */
export const clearPreferencesInAsyncStorage = pushMetrics.decorateAsync(
  'clearPreferencesInAsyncStorage',
)(() => {
  round.clear();
  return forgetToldPreferences();
});
