import type { Visit } from '#simulator/native-shell';
import { simulatedPhone } from '#simulator/phone';

import * as onboarding from './onboarding.mts';

/**
 * Goes from the first page through sign-in and onboarding to home, with a band that has no name.
 */
export const goToHome: Visit = {
  prepare: () => void Object.assign(simulatedPhone.band.accessory, { name: null }),
  async walk(hand) {
    await onboarding.seeLaunchPage(hand);
    await onboarding.hearThatPhoneIsOffline(hand);
    await onboarding.signIn(hand);
    await onboarding.enterName(hand);
    await onboarding.readPrimer(hand);
    await onboarding.enterProfile(hand);
    await onboarding.enterContact(hand);
    await onboarding.enterCode(hand);
    await onboarding.acceptDisclaimer(hand);
    await onboarding.chooseBand(hand);
    await onboarding.readTutorial(hand);
    await onboarding.wearBand(hand);
    await onboarding.seeHome(hand);
  },
};
