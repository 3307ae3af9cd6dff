import { sendKeptWorkouts } from '#activity';

import { sendWaitingRecords } from './service/sendWaitingRecords';

/** For a pull: the live ones, and those that activity keeps, as one does once it's changed. */
export async function sendWaitingWorkouts(): Promise<void> {
  await Promise.all([sendWaitingRecords(), sendKeptWorkouts()]);
}
