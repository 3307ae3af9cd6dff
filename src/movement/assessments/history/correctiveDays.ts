import { dispatch, getActionCreators, getState } from '#core/store';
import { braskMetrics } from '#movement/for-workouts';

import { momentNow, momentToDate } from '../../base/dates';
import { loadIntoStore } from '../../base/forPerson';
import { keepUnasked } from '../../base/lastAnswer';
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
 * Call this for every change that makes a corrective session known to the service, so that no load
 * shows the days as they were before.
 */
export const { change: changeCorrectiveDays } = correctiveSessions;

/** Gives the sessions from a day on. Without a first day, it gives all of them. */
async function getCorrectiveSessions(firstDay?: string): Promise<readonly CorrectiveSession[]> {
  const { sessions } = await readSessions(
    getCorrectivesPage,
    newestPlace(),
    firstDay === undefined
      ? undefined
      : (read, { year }) =>
          year < Number.parseInt(firstDay, 10) || (read.at(-1)?.dayString ?? firstDay) < firstDay,
  );
  for (const { creationType } of sessions) {
    if (creationType !== 'Automatic' && creationType !== 'Manual') {
      log.warn(`Unexpected session.creationType: ${creationType}`);
    }
  }
  return sessions;
}

const toDays = (sessions: readonly CorrectiveSession[]) =>
  sessions.map(({ dayString }) => dayString);

const known = () => getState().braskDomain?.recommendations;
const markedSessions = () => known()?.manualAdherenceSessions ?? [];
const markedDays = () => known()?.manualAdherenceDates ?? [];

function showDay(day: string, isMarked: boolean): void {
  const others = markedDays().filter((one) => one !== day);
  dispatch(getActionCreators().setManualAdherenceDates(isMarked ? [...others, day] : others));
}

/** Marks or unmarks a day, by whether there still is a session of it. */
const showDayAsStored = (day: string) => showDay(day, toDays(markedSessions()).includes(day));

const setMarkedSessions = (sessions: readonly CorrectiveSession[]) =>
  dispatch(getActionCreators().setManualAdherenceSessions(sessions));

/** Stores all sessions from `firstDay` on. Earlier ones stay as they are. */
function keepSessions(sessions: readonly CorrectiveSession[], firstDay = ''): void {
  const actions = getActionCreators();
  const created = (type: string) =>
    sessions.filter(
      ({ creationType, dayString }) => creationType === type && dayString >= firstDay,
    );
  const marked = created('Manual');
  const isEarlier = (day: string) => day < firstDay;
  const played = known()?.correctiveSessionDates;
  const days = [...toDays(created('Automatic')), ...(played ?? []).filter(isEarlier)];
  dispatch(actions.setCorrectiveSessionDates(firstDay ? keepUnasked(played, days) : days));
  dispatch(actions.setManualAdherenceDates([...toDays(marked), ...markedDays().filter(isEarlier)]));
  setMarkedSessions([
    ...marked,
    ...markedSessions().filter(({ dayString }) => isEarlier(dayString)),
  ]);
}

const load = (ask: () => Promise<readonly CorrectiveSession[]>, firstDay?: string) => {
  const actions = getActionCreators();
  dispatch(actions.setCorrectiveSessionDatesLoading());
  return loadIntoStore('failed retrieving corrective session dates', ask, {
    keep: (sessions) => keepSessions(sessions, firstDay),
    fail: (error) => dispatch(actions.setCorrectiveSessionDatesError(error)),
  });
};

const { decorateAsync } = braskMetrics;

const getAllCorrectiveDates = decorateAsync('getAllCorrectiveDates')(() => getCorrectiveSessions());

export const correctiveDayActions = {
  /** Forgets known days, as the service is about to hear of another one. */
  forgetCachedDays: correctiveSessions.forget,

  loadAllCorrectiveDates: decorateAsync('loadAllCorrectiveDates')(
    async ({ fastCache = false }: { fastCache?: boolean } = {}): Promise<void> => {
      await load(() => correctiveSessions.get(fastCache, getAllCorrectiveDates));
    },
  ),

  /** Loads only this week's days, for which one page is enough. */
  async loadCorrectiveDatesThisWeek(): Promise<void> {
    const monday = momentToDate(momentNow().startOf('week'));
    await load(() => correctiveSessions.ask(() => getCorrectiveSessions(monday)), monday);
  },

  /** Marks a day at once, and undoes that if the service refuses. */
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

  /** Unmarks a day at once. Tells whether the service has agreed. */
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
