import { onBundle } from '../../scripts/bundle/onBundle.mts';
import * as steps from './steps.mts';

/** From the first page through sign-in and onboarding to home, by touch on a release bundle. */
export const goToHome = (system: 'android' | 'ios'): Promise<void> =>
  onBundle(system, {}, async (hand) => {
    await steps.seeLaunchPage(hand);
    await steps.signIn(hand);
    await steps.enterName(hand);
    await steps.readPrimer(hand);
    await steps.enterProfile(hand);
    await steps.enterContact(hand);
    await steps.enterCode(hand);
    await steps.acceptDisclaimer(hand);
    await steps.chooseBand(hand);
    await steps.readTutorial(hand);
    await steps.wearBand(hand);
    await steps.seeHome(hand);
  });
