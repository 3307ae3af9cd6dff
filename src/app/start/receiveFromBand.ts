import { ActivitySessionOrigin } from '#biometrics/requests';
import { startBandDataUpload } from '#connectivity/band-data';
import { afterFirstScreen } from '#core/lifecycle';
import { navigate } from '#core/navigation';
import {
  initializeLiveWorkoutOnMainExperience,
  singletonLiveWorkoutUpdater,
} from '#live-workout/engine';

/** For a start in the background: takes what the band hands over, though nobody looks. */
export async function receiveFromBand(): Promise<void> {
  startBandDataUpload();
  await initializeLiveWorkoutOnMainExperience();

  // One that goes on leads to its page, which it couldn't while there was none.
  await afterFirstScreen();
  const { session } = singletonLiveWorkoutUpdater;
  const isOfPhone = session?.activitySessionOrigin === ActivitySessionOrigin.ActivityDomain;
  if (isOfPhone && !session.endTime) {
    navigate('LiveWorkoutOngoingSessionPage', { sessionSubtype: session.activityType });
  }
}
