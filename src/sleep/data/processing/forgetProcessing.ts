import { forgetMessage } from './messages';
import { forgetNights } from './nights/nightsToFollow';
import { sleepSheepManager } from './sleepSheepManager';

/** Part of a sign-out and a deletion. After a change of person it isn't needed. */
export async function forgetProcessing(): Promise<void> {
  await sleepSheepManager.send(forgetMessage);
  await forgetNights();
}
