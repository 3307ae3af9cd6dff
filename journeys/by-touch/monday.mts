import type { Hand, Visit } from '#simulator/native-shell';
import { simulatedPhone } from '#simulator/phone';

import * as plan from './fitnessPlan.mts';
import * as onboarding from './onboarding.mts';

function preparePhone() {
  simulatedPhone.clock.set('2025-06-16T08:00');
  simulatedPhone.experiments.setTreatment('RIVUZE_IDENTITY_PCA_PHASE_1_ALPHA_505438', 'T1');
}

async function setUp(hand: Hand) {
  await onboarding.seeLaunchPage(hand);
  await onboarding.signIn(hand);
  await onboarding.enterName(hand);
  await onboarding.readPrimer(hand);
  await onboarding.enterProfile(hand);
  await onboarding.setUpPin(hand);
  await onboarding.acceptDisclaimer(hand);
  await onboarding.chooseBand(hand);
  await onboarding.readTutorial(hand);
  await onboarding.wearBand(hand);
}

async function seeHubAndLiveTab(hand: Hand) {
  await hand.press('Health', 'tab');
  await hand.see('Wear your band in bed to see your night here.');
  await hand.press('Live', 'tab');
  await hand.see('What are you going to do?');
  await hand.press('Home', 'tab');
}

/** Makes a plan: from its card on home, through the questions, and back home. */
async function makePlan(hand: Hand) {
  await hand.touch('Workouts that lead to your goal');
  await plan.readIntroduction(hand);
  await plan.answerQuestions(hand, 'Lose body fat');
  await plan.goOnWithoutScan(hand);
  await plan.chooseFrequency(hand);
  await plan.seePlan(hand);
  await plan.openHub(hand);
  await hand.press('Back');
}

/** The first day with the band, as in the browser's journey. */
export const monday: Visit = {
  prepare: preparePhone,
  async walk(hand) {
    await setUp(hand);
    await onboarding.seeHome(hand);
    await seeHubAndLiveTab(hand);
    await makePlan(hand);
    await onboarding.seeHome(hand);
    await hand.see(/^Workout 1/);
  },
};
