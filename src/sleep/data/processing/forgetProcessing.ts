import { forgetMessage } from './messages';
import { forgetNights } from './nights/nightsToFollow';
import { sleepSheepManager } from './sleepSheepManager';

/** For a sign-out and a deletion. A change of person does it by itself. */
export async function forgetProcessing(): Promise<void> {
  await sleepSheepManager.send(forgetMessage);
  await forgetNights();
}
