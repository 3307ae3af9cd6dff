// A workout that was begun on the band can be paused, resumed and ended there while the phone is out
// of reach, or the application doesn't run. So the band is asked.

import * as v from 'valibot';

import { ActivitySessionOrigin } from '#biometrics/requests';
import { getStoredAccessory } from '#connectivity/accessory';
import { recordMetricWithActivityOrigin } from '#live-workout/heart-rate';
import { BivoModule } from '#native';
import { createLogger, describeError, timeout } from '#platform/utilities';

import { advance } from './advance';
import { liveWorkoutDurations } from './durations';
import { BandWorkoutSchema, followBand, type BandWorkout } from './followBand';
import { setOngoingLiveWorkoutActiveDuration } from './stored/writeOngoing';
import { getHeldWorkout, isInTraining, setSession } from './workouts';

const log = createLogger('LiveWorkoutUpdater');

/** Null if the band can't be asked, or never had a workout: what runs then goes on. */
async function askBand(): Promise<BandWorkout | null> {
  const band = await getStoredAccessory();
  if (!band) return null;

  const question = BivoModule.getAccessoryFitnessSessionState(band);
  const { errorCode, fitnessSession } = await timeout(question, liveWorkoutDurations.waitForBand);
  if (errorCode !== null) log.warn(`The band doesn't tell its workout: ${errorCode}`);
  return fitnessSession && v.parse(BandWorkoutSchema, fitnessSession);
}

function getBandWorkout() {
  const workout = getHeldWorkout();
  const isOfBand = workout?.session.activitySessionOrigin === ActivitySessionOrigin.DataSync;
  return isOfBand && isInTraining(workout) ? workout : null;
}

async function followHeldWorkout(): Promise<void> {
  const asked = getBandWorkout();
  const band = asked && (await askBand());
  // It may have been stopped on the phone meanwhile.
  const workout = getBandWorkout();
  if (!band || !workout || workout !== asked) return;

  const { session } = workout;
  recordMetricWithActivityOrigin(session.activitySessionOrigin, ['sessionRebase'], 'Count', 1);
  const news = followBand(session, band);
  if (band.sessionUUID === session.sessionID) {
    const { sequenceID: versionSequenceNumber, sessionActiveDuration } = band;
    setSession(workout, { ...session, versionSequenceNumber, sessionActiveDuration });
    await setOngoingLiveWorkoutActiveDuration(session.sessionID, sessionActiveDuration);
  }
  await Promise.all(news.map(({ event, change }) => advance(workout, event, change)));
}

/** Takes over what the band has made of its own workout meanwhile. It never rejects. */
export async function rebase(): Promise<void> {
  try {
    await followHeldWorkout();
  } catch (error) {
    log.warn(`The band's view of the workout is unknown: ${describeError(error)}`);
  }
}
