import * as onboarding from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import {
  answersOf,
  countReminders,
  openProgram,
  stairs,
  startWithReminder,
} from './steps/programs.mts';
import { openTab, removeBandAndSignOut, seeSignedOutPage } from './steps/session.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

async function openCatalog(visit: Visit) {
  await openTab(visit, 'Programs');
  await visit.app.getByText('Start small').waitFor();
}

async function openFromCatalog(visit: Visit, name: 'Saved list' | 'Your programs') {
  await openCatalog(visit);
  await press(visit, name);
  await onboarding.seePage(visit, name);
}

async function signOut(visit: Visit) {
  await removeBandAndSignOut(visit);
  await seeSignedOutPage(visit);
  await expect.poll(() => countReminders(visit)).toBe(0);
}

journey('Programs stay with their person', { paired: true }, async (visit) => {
  const { app, screenshot } = visit;
  await openCatalog(visit);
  await app
    .getByRole('button', { name: /^Save / })
    .first()
    .click();
  await app.getByRole('button', { name: /^Saved: / }).waitFor();
  await openProgram(visit, stairs.id);
  await startWithReminder(visit);
  await press(visit, 'Yes');
  await expect.poll(() => countReminders(visit)).toBe(6);
  await press(visit, 'Back');

  await signOut(visit);
  await onboarding.comeNext(visit, 'Maya');
  await expect.poll(() => countReminders(visit)).toBe(6);
  await openFromCatalog(visit, 'Saved list');
  await app.getByRole('button', { name: /^Saved: / }).waitFor();
  await press(visit, 'Back');
  await openProgram(visit, stairs.id);
  await app.getByRole('button', { name: 'TODAY - done' }).waitFor();
  await app.getByRole('switch', { name: 'Remind me every day', checked: true }).waitFor();
  await screenshot('Maya is back');
  await press(visit, 'Back');

  await signOut(visit);
  await onboarding.comeNext(visit, 'Jonas', { hasReadAll: true });
  await openFromCatalog(visit, 'Saved list');
  await app.getByText('No programs saved yet').waitFor();
  await screenshot('nothing saved by Jonas');
  await press(visit, 'Back');
  await openFromCatalog(visit, 'Your programs');
  await press(visit, 'Find a program');
  await openProgram(visit, stairs.id);
  await app.getByRole('button', { name: 'Start program' }).waitFor();
  expect(await app.getByText(stairs.question).count()).toBe(0);
  expect(await countReminders(visit)).toBe(0);
  await screenshot('Jonas may start it');

  expect(await answersOf(visit, stairs.id)).toEqual(['ADHERED', 'NO_DATA']);
});
