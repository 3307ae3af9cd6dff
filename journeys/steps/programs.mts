// Programs that Maya follows, and what she has done.

import type { Visit } from '../support/visitPreview.mts';
import { press } from './press.mts';

export const stairs = {
  id: 'program-take-the-stairs',
  question: 'Did you take the stairs today?',
};

export const openProgram = ({ openPage }: Visit, catalogExperimentId: string) =>
  openPage('MyLabsExperimentDetailPage', { catalogExperimentId });

export const pressInSheet = ({ app }: Visit, name: string) =>
  app.getByRole('dialog').getByRole('button', { name, exact: true }).click();

/**
 * Starts a program from its page, for a person whom the phone hasn't asked about notifications yet.
 */
export async function startWithReminder(visit: Visit) {
  await press(visit, 'Start program');
  await visit.app.getByRole('switch', { name: 'Remind me every day' }).click();
  await visit.phone.getByRole('button', { name: 'Allow', exact: true }).click();
  await pressInSheet(visit, 'Start program');
  // The sheet has to be gone, because a press beneath it would scroll the page, and hide the
  // header.
  await visit.app.getByRole('dialog').waitFor({ state: 'hidden' });
}

/** The running programs by their content ids, the latest first. */
export const listRunningPrograms = ({ simulate }: Visit) =>
  simulate(({ simulatedPrograms }) =>
    simulatedPrograms
      .programsOf('person-maya')
      .filter(({ status }) => status === 'ACTIVE')
      .map(({ experimentId }) => experimentId),
  );

/** The service's answers for the first two days of a program. */
export const answersOf = ({ simulate }: Visit, contentId: string) =>
  simulate(
    ({ simulatedPrograms }, id) =>
      simulatedPrograms
        .programsOf('person-maya')
        .find(({ experimentId }) => experimentId === id)
        ?.adherence()
        .segments.flatMap(({ days }) => days.map(({ outcome }) => outcome.outcomeState))
        .slice(0, 2),
    contentId,
  );

/** Counts the planned notifications about the stairs. */
export const countReminders = ({ simulate }: Visit) =>
  simulate(
    ({ simulatedPhone }, question) =>
      simulatedPhone.notifications.pending().filter(({ body }) => body === question).length,
    stairs.question,
  );

/** Starts a workout from its page, and waits until its film plays. */
export async function beginWorkoutFilm(visit: Visit) {
  await press(visit, 'Get started');
  await visit.app.getByRole('button', { name: 'Pause', exact: true }).waitFor();
}

/** Spends that many minutes in front of the phone, with the band on. */
export const spend = ({ simulate }: Visit, minutes: number, heartRate = 150) =>
  simulate(
    ({ simulatedPhone: { band, clock } }, spent) => {
      band.setHeartRate(spent.heartRate);
      clock.jump(spent.minutes * 60_000 + 5000);
    },
    { minutes, heartRate },
  );

/** The workouts, recipes and short sessions that the service knows of, the latest first. */
export const listDone = ({ simulate }: Visit) =>
  simulate(({ simulatedHealthSessions }) =>
    simulatedHealthSessions.healthSessionsOf('person-maya').map(({ contentId }) => contentId),
  );
