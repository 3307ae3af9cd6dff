import { dispatch, getActionCreators, getState } from '#core/store';
import { braskMetrics } from '#movement/for-workouts';

import { loadIntoStore } from '../../base/forPerson';
import { log } from '../../base/log';
import type { CorrectiveSession } from '../../base/records';
import { createChangingAnswer } from './createChangingAnswer';
import { newestPlace, readSessions } from './readSessions';
import {
  createManualAdherenceSession,
  deleteStoredSession,
  getCorrectivesPage,
} from './sessionData';

const correctiveSessions = createChangingAnswer<readonly CorrectiveSession[]>();

/**
 * For what makes a corrective session known to the service. No load of the days shows them as they
 * were before.
 */
export const { change: changeCorrectiveDays } = correctiveSessions;

async function getAllCorrectiveSessions(): Promise<readonly CorrectiveSession[]> {
  const { sessions } = await readSessions(getCorrectivesPage, newestPlace());
  for (const { creationType } of sessions) {
    if (creationType !== 'Automatic' && creationType !== 'Manual') {
      log.warn(`Unexpected session.creationType: ${creationType}`);
    }
  }
  return sessions;
}

const toDays = (sessions: readonly CorrectiveSession[]) =>
  sessions.map(({ dayString }) => dayString);

const markedSessions = () => getState().braskDomain?.recommendations.manualAdherenceSessions ?? [];
const markedDays = () => getState().braskDomain?.recommendations.manualAdherenceDates ?? [];

function showDay(day: string, isMarked: boolean): void {
  const others = markedDays().filter((one) => one !== day);
  dispatch(getActionCreators().setManualAdherenceDates(isMarked ? [...others, day] : others));
}

/** A day is marked as long as there is a session of it. */
const showDayAsStored = (day: string) => showDay(day, toDays(markedSessions()).includes(day));

const setMarkedSessions = (sessions: readonly CorrectiveSession[]) =>
  dispatch(getActionCreators().setManualAdherenceSessions(sessions));

const { decorateAsync } = braskMetrics;

export const correctiveDayActions = {
  /** The service is about to hear of another one. */
  forgetCachedDays: correctiveSessions.forget,

  loadAllCorrectiveDates: decorateAsync('loadAllCorrectiveDates')(
    async ({ fastCache = false }: { fastCache?: boolean } = {}): Promise<void> => {
      const actions = getActionCreators();
      dispatch(actions.setCorrectiveSessionDatesLoading());
      await loadIntoStore(
        'failed retrieving corrective session dates',
        () => correctiveSessions.get(fastCache, getAllCorrectiveSessions),
        {
          keep(sessions) {
            const created = (type: string) =>
              sessions.filter(({ creationType }) => creationType === type);
            const marked = created('Manual');
            dispatch(actions.setCorrectiveSessionDates(toDays(created('Automatic'))));
            dispatch(actions.setManualAdherenceDates(toDays(marked)));
            setMarkedSessions(marked);
          },
          fail: (error) => dispatch(actions.setCorrectiveSessionDatesError(error)),
        },
      );
    },
  ),

  /** Marks a day at once, and takes that back if the service doesn't agree. */
  setManualAdherence: decorateAsync('setManualAdherence')(async (day: string): Promise<void> => {
    if (markedDays().includes(day)) return;
    showDay(day, true);
    await loadIntoStore(
      'failed setting manual adherence',
      () => changeCorrectiveDays(() => createManualAdherenceSession(day)),
      {
        keep: (session) => setMarkedSessions([...markedSessions(), session]),
        fail: () => showDayAsStored(day),
      },
    );
  }),

  /** The reverse. Answers whether it's gone. */
  removeManualAdherenceSession: decorateAsync('removeManualAdherenceSession')(
    async (session: CorrectiveSession): Promise<boolean> => {
      const { id, dayString } = session;
      showDay(dayString, false);
      return loadIntoStore(
        'failed deleting manual corrective session',
        () => changeCorrectiveDays(() => deleteStoredSession(session)),
        {
          keep(isDeleted) {
            if (isDeleted) setMarkedSessions(markedSessions().filter((one) => one.id !== id));
            else log.warn('Manual corrective session was not deleted');
            showDayAsStored(dayString);
          },
          fail: () => showDayAsStored(dayString),
        },
      );
    },
  ),
};
