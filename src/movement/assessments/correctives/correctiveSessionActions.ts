import * as v from 'valibot';

import { dispatch, getActionCreators, getState } from '#core/store';
import { braskMetrics, type ExerciseGroup } from '#movement/for-workouts';
import { Authentication } from '#platform/authentication';
import { clearForDeletion, createOutbox, createSender } from '#platform/outbox';
import { ResponseNotOkError } from '#platform/signed-requests';
import { describeError, isRefusalForGood } from '#platform/utilities';

import { momentNow, momentToDate } from '../../base/dates';
import { BraskStateEntryNotFound } from '../../base/errors';
import { log } from '../../base/log';
import type { MovementSessionData } from '../../base/records';
import { batteryMetricsRecorder } from '../../services/battery';
import { braskSessionManager, isRefusal, RunningSession } from '../../services/sessions';
import { untilOnline } from '../../services/untilOnline';
import { withoutAnswer } from '../../services/withoutAnswer';
import { changeCorrectiveDays, createManualAdherenceSession } from '../history';

/** The session that was started last, even while the service hasn't answered yet. */
let current: Promise<MovementSessionData> | undefined;

/** A set whose session never began. A session that begins later would count for another day. */
const DoneDay = v.object({ day: v.string(), personId: v.optional(v.string()) });
const EndedSet = v.union([RunningSession, DoneDay]);
type EndedSet = v.InferOutput<typeof EndedSet>;

/** Sets that were done to their end, until the service knows of it. */
const endedSets = createOutbox({ name: 'movementEndedCorrectives', content: EndedSet });

function sendEnd(ended: EndedSet): Promise<void> {
  if ('day' in ended) {
    return withoutAnswer(createManualAdherenceSession(ended.day, ended.personId));
  }
  // An earlier run may have started this session.
  braskSessionManager.takeUpSession(ended);
  return braskSessionManager.endCorrectiveSession(ended.sessionId);
}

const isRefused = (error: unknown) =>
  isRefusal(error) || (error instanceof ResponseNotOkError && isRefusalForGood(error.status));

/**
 * Tells the service of ended sets when there is a network, and again until each of them counts.
 * Never rejects.
 */
const { send: sendEndedSessions } = createSender('Sets of correctives', async () => {
  await untilOnline();
  return endedSets.send(async ({ content }) => {
    try {
      return await changeCorrectiveDays(() => sendEnd(content));
    } catch (error) {
      log.warn(`A set of correctives doesn't count yet: ${describeError(error)}`);
      return isRefused(error) ? 'refused' : 'keep';
    }
  });
});

function takeCurrent() {
  const session = current;
  current = undefined;
  return session;
}

async function describeEnd(session: Promise<MovementSessionData>): Promise<EndedSet> {
  const day = momentToDate(momentNow());
  // Read now: when the session answers, it may be another day and another person.
  const person = Authentication.getCurrentPersonId().catch(() => null);
  try {
    const { sessionId } = await session;
    return braskSessionManager.describeSession(sessionId, 0);
  } catch (error) {
    log.warn(`Correctives were done without a session: ${describeError(error)}`);
    return { day, personId: (await person) ?? undefined };
  }
}

async function cancelSession(): Promise<void> {
  try {
    const session = await takeCurrent();
    if (session) await braskSessionManager.cancelCorrectiveSession(session.sessionId);
  } catch (error) {
    log.info(`No corrective session was open after all: ${describeError(error)}`);
  }
}

const { decorateAsync } = braskMetrics;

/** Starts and ends the sessions in which people do their correctives. */
export const correctiveSessionActions = {
  startSession: decorateAsync('startSession')(async (group: ExerciseGroup): Promise<void> => {
    void cancelSession();
    const session = braskSessionManager.startCorrectiveSession(group);
    current = session;
    await session;
    await batteryMetricsRecorder.updateBatteryPercentage('startCorrectiveSession');
  }),

  /** Ends the session. A phone that is offline tells the service later, also after a restart. */
  endSession: decorateAsync('endSession')(async (): Promise<void> => {
    const session = takeCurrent();
    if (!session) throw new BraskStateEntryNotFound('There is no corrective session to end');
    const ended = await describeEnd(session);
    const stored = getState().braskDomain?.movementSessionData;
    // Removed from the store, as an assessment that begins would cancel the session there.
    if ('sessionId' in ended && stored?.sessionId === ended.sessionId) {
      dispatch(getActionCreators().setMovementSessionData(null));
    }
    await endedSets.add(ended, ended.personId);
    await sendEndedSessions();
    void batteryMetricsRecorder.recordBatteryPercentage('endCorrectiveSession');
    void batteryMetricsRecorder.recordBatteryConsumption('endCorrectiveSession');
  }),

  /** Sends what the last run couldn't tell the service. It waits for a network. */
  sendEndedSessions,
  forgetEndedSessions: () => clearForDeletion(endedSets),

  /** Cancels the session, if there is one. Never rejects. */
  cancelSession,
};
