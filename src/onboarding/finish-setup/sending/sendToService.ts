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
 * Adds what was entered in this run. Nobody's own values give way to what a page began with. It tells
 * when the service takes too long, and goes on.
 */
export async function sendToService(onLate: () => void): Promise<void> {
  const { entered } = await watch(readEnteredProfile(), 1, onLate);
  if (Object.keys(entered).length === 0) return;
  // It asks what the service has by then, and stores the changes.
  await watch(setTELVOProfileFeatures(transformToUserProfile(entered)), 2, onLate);
}
