import { ActivitySessionOrigin } from '#biometrics/requests';
import { startBandDataUpload } from '#connectivity/band-data';
import { afterFirstScreen } from '#core/lifecycle';
import { navigate } from '#core/navigation';
import {
  initializeLiveWorkoutOnMainExperience,
  singletonLiveWorkoutUpdater,
} from '#live-workout/engine';

/** Receives the band's data when the application was started in the background. */
export async function receiveFromBand(): Promise<void> {
  startBandDataUpload();
  await initializeLiveWorkoutOnMainExperience();

  // A workout that is still running opens its page as soon as there's a screen.
  await afterFirstScreen();
  const { session } = singletonLiveWorkoutUpdater;
  const isOfPhone = session?.activitySessionOrigin === ActivitySessionOrigin.ActivityDomain;
  if (isOfPhone && !session.endTime) {
    navigate('LiveWorkoutOngoingSessionPage', { sessionSubtype: session.activityType });
  }
}
