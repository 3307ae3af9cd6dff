import { onBundle } from '../../scripts/bundle/onBundle.mts';
import * as steps from './steps.mts';

/** From the first page through sign-in and onboarding to home, by touch on a release bundle. */
export const goToHome = (system: 'android' | 'ios'): Promise<void> =>
  onBundle(system, {}, async (hand) => {
    await steps.seeLaunchPage(hand);
    await steps.signIn(hand);
    await steps.enterName(hand);
    await steps.readPrimer(hand);
    await steps.enterBirthday(hand);
    await steps.enterHeight(hand);
    await steps.enterWeight(hand);
    await steps.enterSex(hand);
    await steps.enterContact(hand);
    await steps.enterCode(hand);
    await steps.acceptDisclaimer(hand);
    await steps.chooseBand(hand);
    await steps.readTutorial(hand);
    await steps.pairBand(hand);
    await steps.chooseWrist(hand);
    await steps.putBandOn(hand);
    await steps.readEducation(hand);
    await steps.allowNotifications(hand);
    await steps.finish(hand);
    await steps.seeHome(hand);
  });
