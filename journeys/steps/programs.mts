// Programs that Maya follows, and what she has done once.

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

/** On a program's page, by somebody whom the phone hasn't asked about notices yet. */
export async function startWithReminder(visit: Visit) {
  await press(visit, 'Start program');
  await visit.app.getByRole('switch', { name: 'Remind me every day' }).click();
  await visit.phone.getByRole('button', { name: 'Allow', exact: true }).click();
  await pressInSheet(visit, 'Start program');
  // What is pressed under a sheet that still slides away scrolls, and that hides the page's header.
  await visit.app.getByRole('dialog').waitFor({ state: 'hidden' });
}

/** By their content ids, the latest first. */
export const listRunningPrograms = ({ simulate }: Visit) =>
  simulate(({ simulatedPrograms }) =>
    simulatedPrograms
      .programsOf('person-maya')
      .filter(({ status }) => status === 'ACTIVE')
      .map(({ experimentId }) => experimentId),
  );

/** What the service holds of the first two days. */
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

/** The notices about the stairs that the phone is to show later. */
export const countReminders = ({ simulate }: Visit) =>
  simulate(
    ({ simulatedPhone }, question) =>
      simulatedPhone.notifications.pending().filter(({ body }) => body === question).length,
    stairs.question,
  );

/** From a workout's page, until its film plays. */
export async function beginWorkoutFilm(visit: Visit) {
  await press(visit, 'Get started');
  await visit.app.getByRole('button', { name: 'Pause', exact: true }).waitFor();
}

/** In front of the phone, with the band on. */
export const spend = ({ simulate }: Visit, minutes: number, heartRate = 150) =>
  simulate(
    ({ simulatedPhone: { band, clock } }, spent) => {
      // The band's last record ends a second ago.
      clock.jump(spent.minutes * 60_000 + 5000);
      band.record(spent);
    },
    { minutes, heartRate },
  );

/** The workouts, recipes and short sessions that the service knows of, the latest first. */
export const listDone = ({ simulate }: Visit) =>
  simulate(({ simulatedHealthSessions }) =>
    simulatedHealthSessions.healthSessionsOf('person-maya').map(({ contentId }) => contentId),
  );
