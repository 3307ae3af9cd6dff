import { startBandDataUpload } from '#connectivity/band-data';
import { initializeLiveWorkoutOnMainExperience } from '#live-workout/engine';

/** Receives the band's data when the application was started in the background. */
export async function receiveFromBand(): Promise<void> {
  startBandDataUpload();
  await initializeLiveWorkoutOnMainExperience();
}
