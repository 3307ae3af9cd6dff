import { braskMetrics, type ExerciseGroup } from '#movement/for-workouts';
import { describeError } from '#platform/utilities';

import { BraskStateEntryNotFound } from '../../base/errors';
import { log } from '../../base/log';
import type { MovementSessionData } from '../../base/records';
import { batteryMetricsRecorder } from '../../services/battery';
import { braskSessionManager } from '../../services/sessions';
import { untilOnline } from '../../services/untilOnline';
import { changeCorrectiveDays } from '../history';

/** The one that was started last, also while the service hasn't answered yet. */
let current: Promise<MovementSessionData> | undefined;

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

  /** A phone that is offline tells the service when it's back. */
  endSession: decorateAsync('endSession')(async (): Promise<void> => {
    const session = takeCurrent();
    if (!session) throw new BraskStateEntryNotFound('There is no corrective session to end');
    const { sessionId } = await session;
    try {
      await untilOnline();
      await changeCorrectiveDays(() => braskSessionManager.endCorrectiveSession(sessionId));
    } catch (error) {
      // It's still open, so whatever begins next cancels it.
      current ??= session;
      throw error;
    }
    void batteryMetricsRecorder.recordBatteryPercentage('endCorrectiveSession');
    void batteryMetricsRecorder.recordBatteryConsumption('endCorrectiveSession');
  }),

  /** Without one it does nothing. Never rejects. */
  cancelSession,
};
