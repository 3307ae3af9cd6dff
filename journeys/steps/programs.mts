// Programs that Maya follows.

import type { Visit } from '../support/visitPreview.mts';
import { press } from './press.mts';

export const openProgram = ({ openPage }: Visit, catalogExperimentId: string) =>
  openPage('MyLabsExperimentDetailPage', { catalogExperimentId });

export const pressInSheet = ({ app }: Visit, name: string) =>
  app.getByRole('dialog').getByRole('button', { name, exact: true }).click();

/** On a program's page. Who hasn't been asked yet has to `allow` notices. */
export async function startWithReminder(visit: Visit, allow?: () => Promise<void>) {
  await press(visit, 'Start program');
  await visit.app.getByRole('switch', { name: 'Remind me every day' }).click();
  await allow?.();
  await pressInSheet(visit, 'Start program');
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

/** The notices that the phone is to show later. */
export const countReminders = ({ simulate }: Visit) =>
  simulate(({ simulatedPhone }) => simulatedPhone.notifications.pending().length);
