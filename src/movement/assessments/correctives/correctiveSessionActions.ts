import { dispatch, getActionCreators, getState } from '#core/store';
import { braskMetrics, type ExerciseGroup } from '#movement/for-workouts';
import { clearForDeletion, createOutbox } from '#platform/outbox';
import { describeError, ONE_MINUTE_MS } from '#platform/utilities';

import { BraskStateEntryNotFound } from '../../base/errors';
import { log } from '../../base/log';
import type { MovementSessionData } from '../../base/records';
import { batteryMetricsRecorder } from '../../services/battery';
import { braskSessionManager, isRefusal, RunningSession } from '../../services/sessions';
import { untilOnline } from '../../services/untilOnline';
import { changeCorrectiveDays } from '../history';

/** The one that was started last, also while the service hasn't answered yet. */
let current: Promise<MovementSessionData> | undefined;

/** Those that were done to their end, until the service has heard of it. */
const endedSessions = createOutbox({ name: 'movementEndedCorrectives', content: RunningSession });

async function tellOfEnd(session: RunningSession): Promise<void> {
  const { sessionId } = session;
  // An earlier run may have left it.
  braskSessionManager.takeUpSession(session);
  try {
    await changeCorrectiveDays(() => braskSessionManager.endCorrectiveSession(sessionId));
  } catch (error) {
    if (!isRefusal(error)) throw error;
    log.error(`The session ${sessionId} doesn't count: ${describeError(error)}`);
  }
}

const noteWaiting = (error: unknown) =>
  log.warn(`A set of correctives doesn't count yet: ${describeError(error)}`);

/** Nobody tells when a service in trouble is well again. */
const NEXT_ROUND_MS = 5 * ONE_MINUTE_MS;
let nextRound: ReturnType<typeof setTimeout> | undefined;

async function sendRound(): Promise<void> {
  await untilOnline();
  const { waiting } = await endedSessions.send(async ({ content }) => {
    try {
      return await tellOfEnd(content);
    } catch (error) {
      noteWaiting(error);
      return 'keep';
    }
  });
  clearTimeout(nextRound);
  if (waiting > 0) nextRound = setTimeout(() => void sendEndedSessions(), NEXT_ROUND_MS);
}

/** Now or when there's a network, and again for as long as one of them waits. Never rejects. */
const sendEndedSessions = () => sendRound().catch(noteWaiting);

function takeCurrent() {
  const session = current;
  current = undefined;
  return session;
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

/** The person does their correctives. */
export const correctiveSessionActions = {
  startSession: decorateAsync('startSession')(async (group: ExerciseGroup): Promise<void> => {
    void cancelSession();
    const session = braskSessionManager.startCorrectiveSession(group);
    current = session;
    await session;
    await batteryMetricsRecorder.updateBatteryPercentage('startCorrectiveSession');
  }),

  /** A phone that is offline tells the service when it's back, also after a restart. */
  endSession: decorateAsync('endSession')(async (): Promise<void> => {
    const session = takeCurrent();
    if (!session) throw new BraskStateEntryNotFound('There is no corrective session to end');
    const { sessionId } = await session;
    const ended = braskSessionManager.describeSession(sessionId, 0);
    // An assessment that begins cancels the one in the store.
    if (getState().braskDomain?.movementSessionData?.sessionId === sessionId) {
      dispatch(getActionCreators().setMovementSessionData(null));
    }
    try {
      await endedSessions.add(ended);
    } catch (error) {
      log.warn(`A restart would forget the session ${sessionId}: ${describeError(error)}`);
      await untilOnline();
      await tellOfEnd(ended);
    }
    await sendEndedSessions();
    void batteryMetricsRecorder.recordBatteryPercentage('endCorrectiveSession');
    void batteryMetricsRecorder.recordBatteryConsumption('endCorrectiveSession');
  }),

  /** For a start: what the last run couldn't tell the service. It waits for a network. */
  sendEndedSessions,
  forgetEndedSessions: () => clearForDeletion(endedSessions),

  /** Without one it does nothing. Never rejects. */
  cancelSession,
};
