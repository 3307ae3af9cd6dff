import { gatesOf, simulatedExerciseCatalog } from '#simulator/cloud';
import type { Hand, Visit } from '#simulator/native-shell';
import { greetingOf } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

async function shareHeartRate(hand: Hand) {
  await hand.press('Settings', 'tab');
  await hand.press(/^Heart rate broadcast/);
  await hand.press('Broadcast heart rate', 'switch');
  await hand.waitFor(
    'broadcast of the heart rate',
    () => simulatedPhone.band.state().states.BleHeartRateBroadcastEnabled === true,
  );
}

/** Films a first assessment, from the camera to its scores, without the introduction. */
async function filmMovement(hand: Hand) {
  await hand.press('Health', 'tab');
  await hand.press(/^Movement/);
  await hand.press('Start your assessment');
  await hand.press('Skip introductions too');
  await hand.press('I understand');
  await hand.see(/Your movement score is \d+/);
}

/**
 * Somebody who has worn the band for weeks shares their heart rate, and films a movement
 * assessment.
 */
export const afternoon: Visit = {
  phone: { paired: true },
  prepare() {
    gatesOf().setTreatment('BleHrSharing', 'T1');
    simulatedPhone.permissions.set('camera', 'granted');
    simulatedExerciseCatalog.shortenEvaluation(2);
  },
  async walk(hand) {
    await hand.see(greetingOf('Maya'));
    await shareHeartRate(hand);
    await filmMovement(hand);
  },
};
