import { sendKeptWorkouts } from '#activity';

import { sendWaitingRecords } from './service/sendWaitingRecords';

/**
 * Sends the waiting workouts when a page is pulled down: the live ones, and those that activity
 * keeps, as a live workout moves there when it's changed.
 */
export async function sendWaitingWorkouts(): Promise<void> {
  await Promise.all([sendWaitingRecords(), sendKeptWorkouts()]);
}
