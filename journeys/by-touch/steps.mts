// The steps of onboarding, by the names that they have in the browser's journeys.

import type { Hand } from '#simulator/native-shell';
import { simulatedPhone } from '#simulator/phone';

import { titles } from '../steps/onboarding.mts';

/**
 * The platform is read at each call and not once at import, so a platform that is set after this
 * module has loaded still counts.
 */
const isAndroid = () => simulatedPhone.platform.current().name === 'android';

/**
 * The title has to show before the press. Several pages share the label "Next", so a press without
 * that wait could land on the page before.
 */
async function readPage(hand: Hand, title: string | RegExp, button: string | RegExp = 'Next') {
  await hand.see(title);
  await hand.press(button);
}

/**
 * The pattern /./ matches any label of at least one character, so the page's picker is found
 * without its name.
 */
async function pick(hand: Hand, title: string, label: string) {
  await hand.see(title);
  await hand.choose(/./, label);
  await hand.press('Next');
}

export const seeLaunchPage = (hand: Hand) => hand.see('Get to know your health');

export const seeHome = (hand: Hand) => hand.see('Hi, Noor');

/**
 * The answer is given only once the phone's sign-in page is open, since before that there is no
 * question to answer.
 */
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

export async function enterBirthday(hand: Hand) {
  await hand.see(titles.birthday);
  // On Android the date is reached through a button whose name begins with "Birth". Elsewhere the
  // date can be picked as soon as the title shows.
  if (isAndroid()) await hand.press(/^Birth/);
  await hand.pickDate('1988-09-23');
  await hand.press('Next');
}

export const enterHeight = (hand: Hand) => pick(hand, titles.height, '5 ft 10 in');
export const enterWeight = (hand: Hand) => pick(hand, titles.weight, '165 lb');
export const enterSex = (hand: Hand) => pick(hand, titles.sex, 'Male');

export async function enterContact(hand: Hand) {
  await hand.see(titles.contact);
  await hand.fill(/./, 'noor@example.com');
  await hand.press('Send code');
  // "Send code" only brings up a question, and this second press confirms it.
  await hand.press('Yes, send code');
}

export async function enterCode(hand: Hand) {
  await hand.see(titles.code);
  // The code is taken from the simulated inbox at this moment, so enterContact must have asked for
  // one earlier.
  await hand.fill('Verification code', simulatedPhone.inbox.latestCode() ?? '');
  await hand.press('Verify');
}

export const acceptDisclaimer = (hand: Hand) => readPage(hand, titles.disclaimer, 'I understand');

export const chooseBand = (hand: Hand) => readPage(hand, titles.device, /without a screen/);

export const readTutorial = (hand: Hand) => readPage(hand, titles.tutorial);

/** Android connects by itself to the one band that is near. On iOS the system asks which. */
export async function pairBand(hand: Hand) {
  if (isAndroid()) return;
  const { choice } = simulatedPhone.bluetooth;
  await hand.waitFor("phone's choice of a band", choice.isOpen);
  choice.answer(simulatedPhone.band.accessory);
}

export async function chooseWrist(hand: Hand) {
  await hand.see(titles.wrist);
  await hand.press('Right wrist', 'radio');
  await hand.press('Next');
}

export const putBandOn = (hand: Hand) => readPage(hand, titles.fit);

export async function readEducation(hand: Hand) {
  // All three pages have the same button, so the titles keep two presses from falling on one page.
  for (const title of [titles.education, 'Keep it paired', 'If it disconnects']) {
    await readPage(hand, title, 'Got it');
  }
}

/** Android takes them for allowed. */
export async function allowNotifications(hand: Hand) {
  // This returns before the title is looked for, so on Android the walk expects no such page.
  if (isAndroid()) return;
  const { isPromptOpen, answerPrompt } = simulatedPhone.notifications;
  await readPage(hand, titles.notifications, 'Allow notifications');
  await hand.waitFor("phone's question about notifications", isPromptOpen);
  answerPrompt(true);
}

export const finish = (hand: Hand) => readPage(hand, titles.end, 'Done');
