// The service may have stored a workout without an answer. So another attempt uses the same id.

import { v4 as uuid } from 'uuid';

import { ActivitySummaryDataSilo } from '#activity/data';
import type {
  CreateActivitySessionInput,
  SessionDataSource,
  StoredSession,
} from '#biometrics/requests';
import { createPersonMemory } from '#platform/authentication';
import { createRelativeTimeDay } from '#platform/relative-time';

import type { Entries } from '../ActivityValues';
import { isSameWorkout, type SessionFields } from './entries';
import { createSession } from './saveSession';

interface OpenForm {
  opening: symbol;
  entries: Entries;
}

interface Attempt extends OpenForm {
  input: CreateActivitySessionInput;
  isCorrection: boolean;
}

/**
 * The last attempt without an answer. It's shared between forms, as the page, the carousel and the
 * hub each have one.
 */
const memory = createPersonMemory<{ unconfirmed?: Attempt }>(() => ({}));

/**
 * The entries of a workout that was sent without an answer. Undefined if it has appeared in its day
 * since.
 */
export function findUnconfirmedEntries(): Entries | undefined {
  const { unconfirmed } = memory.get();
  if (!unconfirmed) return undefined;

  const relativeTime = createRelativeTimeDay(unconfirmed.entries.activityStartTime);
  const workouts = ActivitySummaryDataSilo.getCachedData({ relativeTime })?.data.workouts ?? [];
  const isStored = workouts.some(({ sessionId }) => sessionId === unconfirmed.input.id);
  return isStored ? undefined : unconfirmed.entries;
}

/**
 * Adds a workout. After a failed attempt, other entries correct it while the same form is open.
 * Later they are another workout.
 */
export async function addWorkout(
  fields: SessionFields,
  { opening, entries }: OpenForm,
  { type, identifier }: SessionDataSource,
): Promise<StoredSession> {
  const ofPerson = memory.get();
  const last = ofPerson.unconfirmed;

  const isCorrection = last?.opening === opening;
  const id = isCorrection ? last.input.id : uuid();
  const attempt =
    last && isSameWorkout(last.input, fields)
      ? last
      : { input: { id, ...fields, dataSource: { type, identifier } }, isCorrection };

  ofPerson.unconfirmed = { ...attempt, opening, entries };
  const session = await createSession(attempt.input, attempt.isCorrection);
  ofPerson.unconfirmed = undefined;
  return session;
}
