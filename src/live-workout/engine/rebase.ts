// A workout that was begun on the band can be paused, resumed and ended there while the phone is out
// of reach, or the application doesn't run. So the band is asked.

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
  // It may have been stopped on the phone meanwhile.
  const workout = getBandWorkout();
  if (!band || !workout || workout !== asked) return;

  const { session } = workout;
  recordMetricWithActivityOrigin(session.activitySessionOrigin, ['sessionRebase'], 'Count', 1);
  const news = followBand(session, band);
  await advance(workout, news.event, () => news.session);
}

/** Takes over what the band has made of its own workout meanwhile. It never rejects. */
export async function rebase(): Promise<void> {
  try {
    await followHeldWorkout();
  } catch (error) {
    log.warn(`The band's view of the workout is unknown: ${describeError(error)}`);
  }
}
