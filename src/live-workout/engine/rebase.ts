// A workout that was begun on the band can be paused, resumed and ended there while the phone is
// out of reach or the application isn't running. So the phone asks the band.

import { ActivitySessionOrigin } from '#biometrics/requests';
import { recordMetricWithActivityOrigin } from '#live-workout/heart-rate';
import { createLogger, describeError } from '#platform/utilities';

import { advance } from './advance';
import { askBand } from './askBand';
import { followBand } from './followBand';
import { getHeldWorkout, isInTraining } from './workouts';

const log = createLogger('LiveWorkoutUpdater');

function getBandWorkout() {
  const workout = getHeldWorkout();
  const isOfBand = workout?.session.activitySessionOrigin === ActivitySessionOrigin.DataSync;
  return isOfBand && isInTraining(workout) ? workout : null;
}

async function followHeldWorkout(): Promise<void> {
  const asked = getBandWorkout();
  const band = asked && (await askBand());
  // The workout may have been stopped on the phone by now.
  const workout = getBandWorkout();
  if (!band || !workout || workout !== asked) return;

  const { session } = workout;
  if (band.sessionUUID === session.sessionID) {
    recordMetricWithActivityOrigin(session.activitySessionOrigin, ['sessionRebase'], 'Count', 1);
  }
  const news = followBand(session, band);
  await advance(workout, news.event, () => news.session);
}

/** Adopts what has happened to the workout on the band. Never rejects. */
export async function rebase(): Promise<void> {
  try {
    await followHeldWorkout();
  } catch (error) {
    log.warn(`The band's view of the workout is unknown: ${describeError(error)}`);
  }
}
