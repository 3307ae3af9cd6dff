// The steps of onboarding, by the names that they have in the browser's journeys.

import type { Hand } from '#simulator/native-shell';
import { greetingOf } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { titles } from '../steps/onboarding.mts';

const isAndroid = () => simulatedPhone.platform.current().name === 'android';

async function readPage(hand: Hand, title: string | RegExp, button: string | RegExp = 'Next') {
  await hand.see(title);
  await hand.press(button);
}

async function pick(hand: Hand, title: string, label: string) {
  await hand.see(title);
  await hand.choose(/./, label);
  await hand.press('Next');
}

export const seeLaunchPage = (hand: Hand) => hand.see('Get to know your health');

export const seeHome = (hand: Hand) => hand.see(greetingOf('Noor'));

/** Checks that a screen reader announces the missing network, though its focus is on the button. */
export async function hearThatPhoneIsOffline(hand: Hand) {
  const { network, screenReader } = simulatedPhone;
  network.goOffline();
  await hand.press('Sign in');
  await hand.waitFor('announcement', () =>
    screenReader.announcements().some((text) => text.startsWith("You're offline")),
  );
  network.goOnline();
}

export async function signIn(hand: Hand) {
  const { isSignInPageOpen, answerSignIn } = simulatedPhone.authentication;
  await hand.press('Sign in');
  await hand.waitFor("phone's sign-in page", isSignInPageOpen);
  answerSignIn({ accountId: 'new' });
}

export async function enterName(hand: Hand) {
  await hand.see(titles.name);
  await hand.fill('Name', 'Noor');
  await hand.press('Next');
}

export const readPrimer = (hand: Hand) => readPage(hand, titles.primer);

async function enterBirthday(hand: Hand) {
  await hand.see(titles.birthday);
  if (isAndroid()) await hand.press(/^Birth/);
  await hand.pickDate('1988-09-23');
  await hand.press('Next');
}

const enterHeight = (hand: Hand) => pick(hand, titles.height, '5 ft 10 in');
const enterWeight = (hand: Hand) => pick(hand, titles.weight, '165 lb');
const enterSex = (hand: Hand) => pick(hand, titles.sex, 'Male');

export async function enterProfile(hand: Hand) {
  for (const enter of [enterBirthday, enterHeight, enterWeight, enterSex]) await enter(hand);
}

export async function enterContact(hand: Hand) {
  await hand.see(titles.contact);
  await hand.fill(/./, 'noor@example.com');
  await hand.press('Send code');
  await hand.press('Yes, send code');
}

export async function enterCode(hand: Hand) {
  await hand.see(titles.code);
  await hand.fill('Verification code', simulatedPhone.inbox.latestCode() ?? '');
  await hand.press('Verify');
}

/** Sets up a PIN, where it protects the profile instead of an address. */
export async function setUpPin(hand: Hand) {
  await readPage(hand, "Let's protect your data");
  const { question, answer } = simulatedPhone.pinDialog;
  await hand.waitFor("phone's page for a PIN", () => question() === 'set-up');
  answer('right');
}

export const acceptDisclaimer = (hand: Hand) => readPage(hand, titles.disclaimer, 'I understand');

/** Chooses the band without a screen. A new iPhone then asks whether the application may use Bluetooth. */
export async function chooseBand(hand: Hand) {
  await readPage(hand, titles.device, /without a screen/);
  if (isAndroid()) return;
  const { prompt } = simulatedPhone.permissions;
  await hand.waitFor("phone's question about Bluetooth", prompt.isOpen);
  prompt.answer('granted');
}

export const readTutorial = (hand: Hand) => readPage(hand, titles.tutorial);

/**
 * Pairs the band. Android connects by itself to the only one nearby. On iOS the system asks which.
 */
async function pairBand(hand: Hand) {
  if (isAndroid()) return;
  const { choice } = simulatedPhone.bluetooth;
  await hand.waitFor("phone's choice of a band", choice.isOpen);
  choice.answer(simulatedPhone.band.accessory);
}

async function chooseWrist(hand: Hand) {
  await hand.see(titles.wrist);
  await hand.press('Right wrist', 'radio');
  await hand.press('Next');
}

const putBandOn = (hand: Hand) => readPage(hand, titles.fit);

async function readEducation(hand: Hand) {
  for (const title of [titles.education, 'Keep it paired', 'If it disconnects']) {
    await readPage(hand, title, 'Got it');
  }
}

/** Allows notifications. Only on iOS there is a page before the phone's own question. */
async function allowNotifications(hand: Hand) {
  const { isPromptOpen, answerPrompt } = simulatedPhone.notifications;
  if (!isAndroid()) await readPage(hand, titles.notifications, 'Allow notifications');
  await hand.waitFor("phone's question about notifications", isPromptOpen);
  answerPrompt(true);
}

const finish = (hand: Hand) => readPage(hand, titles.end, 'Done');

/** Goes from the band's pairing to the end of onboarding. */
export async function wearBand(hand: Hand) {
  await pairBand(hand);
  await chooseWrist(hand);
  await putBandOn(hand);
  await readEducation(hand);
  await allowNotifications(hand);
  await finish(hand);
}
