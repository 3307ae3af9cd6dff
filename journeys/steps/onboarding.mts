// One step for each page of onboarding: it waits for its page, and leaves it forwards.

import { greetingOf } from '#simulator/people';

import type { Visit } from '../support/visitPreview.mts';
import { press } from './press.mts';

/** How long to wait for the band's slow steps: a pairing, or two firmware updates. */
const BAND_PATIENCE_MS = 60_000;

export const titles = {
  name: "What's your name?",
  person: 'Who is this for?',
  primer: 'A little about you',
  birthday: 'Your birthday',
  height: 'Your height',
  weight: 'Your weight',
  sex: 'Your sex',
  contact: 'Protect your profile',
  code: 'Enter your code',
  disclaimer: 'This is a test version',
  device: 'Choose your device',
  tutorial: /^Get your \w+ ready$/,
  pairing: /^Pair your /,
  update: /^Updating your /,
  wrist: 'Choose a wrist',
  fit: 'Put it on',
  education: 'Stay connected',
  notifications: 'Know when to charge',
  sending: 'Finishing your set-up',
  end: "You're all set",
};

export const seePage = ({ app }: Visit, name: string | RegExp) =>
  app.getByRole('heading', { name, exact: true }).waitFor({ timeout: BAND_PATIENCE_MS });

/** Waits for home. With a name, it also waits for the greeting to that person. */
export const seeHome = ({ app }: Visit, name?: string) =>
  (name
    ? app.getByRole('heading', { name: greetingOf(name) })
    : app.getByRole('tab', { name: 'Settings' })
  ).waitFor();

export const picker = ({ app }: Visit) => app.getByRole('spinbutton').or(app.getByRole('combobox'));

const isAndroid = ({ simulate }: Visit) =>
  simulate(({ simulatedPhone }) => simulatedPhone.platform.current().name === 'android');

export async function restart({ app, simulate }: Visit) {
  await app.locator('body').evaluate((body) => body.setAttribute('data-stopped', ''));
  await simulate(({ simulatedApplication }) => simulatedApplication.restart());
  await app.locator('body:not([data-stopped])').waitFor();
}

/**
 * Stops the application on that page. The next start has to return there, unless another page is
 * named.
 */
export async function restartOn(visit: Visit, title: string | RegExp, comesBackOn = title) {
  await seePage(visit, title);
  await restart(visit);
  await seePage(visit, comesBackOn);
}

export async function readPage(visit: Visit, title: string | RegExp, button = 'Next') {
  await seePage(visit, title);
  await press(visit, button);
}

async function pick(visit: Visit, title: string, label: string) {
  await seePage(visit, title);
  await picker(visit).selectOption({ label });
  await press(visit, 'Next');
}

/** Signs in to an account. Noor's is new; Maya's and Jonas's have a person each. */
export async function signIn(visit: Visit, account = 'Noor') {
  await press(visit, 'Sign in');
  await visit.phone.getByRole('button', { name: account }).click();
}

export async function enterName(visit: Visit, name = 'Noor') {
  await seePage(visit, titles.name);
  await visit.app.getByRole('textbox', { name: 'Name' }).fill(name);
  await press(visit, 'Next');
}

export async function choosePerson(visit: Visit, name: string) {
  await seePage(visit, titles.person);
  await visit.app.getByRole('radio', { name }).click();
  await press(visit, 'Next');
}

export const readPrimer = (visit: Visit) => readPage(visit, titles.primer);

export async function enterBirthday(visit: Visit, isoDate = '1988-09-23') {
  await seePage(visit, titles.birthday);
  const hasDialog = await isAndroid(visit);
  if (hasDialog) await press(visit, /^Birth/);
  await visit.app.locator('input[type=date]').fill(isoDate);
  if (hasDialog) await press(visit, 'OK');
  await press(visit, 'Next');
}

export const enterHeight = (visit: Visit, label = '5 ft 10 in') =>
  pick(visit, titles.height, label);
export const enterWeight = (visit: Visit, label = '165 lb') => pick(visit, titles.weight, label);
export const enterSex = (visit: Visit, label = 'Male') => pick(visit, titles.sex, label);

export async function enterProfile(visit: Visit) {
  for (const enter of [enterBirthday, enterHeight, enterWeight, enterSex]) await enter(visit);
}

export async function enterContact(visit: Visit, address = 'noor@example.com') {
  await seePage(visit, titles.contact);
  await visit.app.getByRole('textbox').fill(address);
  await press(visit, 'Send code');
  await press(visit, 'Yes, send code');
}

export async function enterCode(visit: Visit) {
  await seePage(visit, titles.code);
  const code = await visit.simulate(({ simulatedPhone }) => simulatedPhone.inbox.latestCode());
  await visit.app.getByRole('textbox', { name: 'Verification code' }).fill(code ?? '');
  await press(visit, 'Verify');
}

export const acceptDisclaimer = (visit: Visit) =>
  readPage(visit, titles.disclaimer, 'I understand');

const allow = ({ phone }: Visit) =>
  phone.getByRole('button', { name: 'Allow', exact: true }).click();

/** Chooses the band. A new iPhone then asks for Bluetooth. */
export async function chooseBand(visit: Visit, { hasScreen = false } = {}) {
  const isNew = await visit.simulate(
    ({ simulatedPhone }) => simulatedPhone.permissions.statusOf('bluetooth') === 'denied',
  );
  await seePage(visit, titles.device);
  await press(visit, hasScreen ? /with a screen/ : /without a screen/);
  if (isNew && !(await isAndroid(visit))) await allow(visit);
}

export const readTutorial = (visit: Visit) => readPage(visit, titles.tutorial);

/**
 * Pairs the band. Android connects by itself to the only one nearby. On iOS the system asks which.
 */
export async function pairBand(visit: Visit, name = 'Orvel Band 1A2B') {
  if (await isAndroid(visit)) return;
  await visit.phone.getByRole('button', { name }).click();
}

export async function confirmOnBand(visit: Visit) {
  await seePage(visit, 'Confirm on your band');
  await visit.simulate(({ simulatedPhone }) => simulatedPhone.bandWithScreen.confirm());
}

/** Chooses the wrist. It also waits for a pairing and an update that are still running. */
export async function chooseWrist(visit: Visit, name = 'Right wrist') {
  await seePage(visit, titles.wrist);
  await visit.app.getByRole('radio', { name }).click();
  await press(visit, 'Next');
}

export const putBandOn = (visit: Visit) => readPage(visit, titles.fit);

/** Answers Android's own question about notifications, which comes once, after the device's pages. */
export async function answerAndroid(visit: Visit) {
  const isNew = await visit.simulate(
    ({ simulatedPhone }) => simulatedPhone.notifications.status() === 'NotDetermined',
  );
  if (isNew && (await isAndroid(visit))) await allow(visit);
}

/** Reads the introduction to the band without a screen. The other one has `readAboutNightMode`. */
export async function readEducation(visit: Visit) {
  for (const title of [titles.education, 'Keep it paired', 'If it disconnects']) {
    await readPage(visit, title, 'Got it');
  }
  await answerAndroid(visit);
}

export async function readAboutNightMode(visit: Visit) {
  await readPage(visit, 'Sleep undisturbed');
  await answerAndroid(visit);
}

export async function allowNotifications(visit: Visit) {
  await readPage(visit, titles.notifications, 'Allow notifications');
  await allow(visit);
}

export async function finish(visit: Visit) {
  await answerAndroid(visit);
  await readPage(visit, titles.end, 'Done');
  await seeHome(visit);
}

/** Goes from the end of the pairing to home, with the band without a screen. */
export async function wearBand(visit: Visit) {
  await chooseWrist(visit);
  await putBandOn(visit);
  await readEducation(visit);
  await finish(visit);
}

/**
 * Signs in somebody after another person has signed out. The application keeps running, to test
 * that its memory is cleared too.
 */
export async function comeNext(visit: Visit, name: string, { hasReadAll = false } = {}) {
  await signIn(visit, name);
  await choosePerson(visit, name);
  await enterProfile(visit);
  await enterCode(visit);
  if (!hasReadAll) await acceptDisclaimer(visit);
  await chooseBand(visit);
  if (!hasReadAll) await readTutorial(visit);
  await wearBand(visit);
}
