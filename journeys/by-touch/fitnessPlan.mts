// The steps of the plan's intake, by the names that they have in the browser's journeys.

import type { Hand } from '#simulator/native-shell';

import { titles } from '../steps/fitnessPlan.mts';

async function answer(hand: Hand, question: string, option: string, role: string, button: string) {
  await hand.see(question);
  await hand.press(option, role);
  await hand.press(button);
}

export async function readIntroduction(hand: Hand) {
  await hand.see(titles.intro);
  await hand.press('Get started');
}

export async function answerQuestions(hand: Hand, goal: string) {
  await answer(hand, titles.goal, goal, 'radio', 'Continue');
  await answer(hand, titles.level, 'I train now and then', 'radio', 'Continue');
  await answer(hand, titles.workouts, 'Intervals', 'checkbox', 'Finish');
}

export async function goOnWithoutScan(hand: Hand) {
  await hand.see(titles.bodyScan);
  await hand.press('Start without a scan');
  await hand.press('Got it');
}

export async function chooseFrequency(hand: Hand) {
  await hand.see(titles.frequency);
  await hand.press('Continue');
}

export const seePlan = (hand: Hand) => hand.see(titles.plan);

/** Opens the plan's page, and closes the sheet with the new week that covers it. */
export async function openHub(hand: Hand) {
  await hand.press('See my plan');
  await hand.see('Week 1');
  await hand.see('Welcome to your plan, made for Noor.');
  await hand.press('Close');
  await hand.see('Fitness Plan');
}
