import { setTELVOProfileFeatures, transformToUserProfile } from '#connectivity/profile';

import { finishDurations } from '../finishDurations';
import { readEnteredProfile } from './readEnteredProfile';

async function watch<Result>(
  work: Promise<Result>,
  requests: number,
  onLate: () => void,
): Promise<Result> {
  const timer = setTimeout(onLate, requests * finishDurations.answerLimit);
  return work.finally(() => clearTimeout(timer));
}

/**
 * Sends the answers of this run. Values that a page only suggested don't replace the person's own.
 * If the service takes too long, it calls `onLate` and continues.
 */
export async function sendToService(onLate: () => void): Promise<void> {
  const { entered } = await watch(readEnteredProfile(), 1, onLate);
  if (Object.keys(entered).length === 0) return;
  // This reads the service's profile again, and stores the changes.
  await watch(setTELVOProfileFeatures(transformToUserProfile(entered)), 2, onLate);
}
