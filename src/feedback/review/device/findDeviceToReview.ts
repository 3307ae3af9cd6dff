import {
  getPairedDevices,
  OrvelBandDeviceType,
  OrvelSolvyDeviceType,
  OrvelVistelDeviceType,
} from '#connectivity/devices';
import { describeError } from '#platform/utilities';

import { corvaneReviewMetrics, log } from '../telemetry';
import { claimQuestion, isQuestionDue } from '../usageTracker';
import { featureReleaseGating } from './featureReleaseGating';

const FAMILIES = new Map<string, string>([
  [OrvelBandDeviceType, 'rossel'],
  [OrvelVistelDeviceType, 'qzv'],
  [OrvelSolvyDeviceType, 'OrvelSolvy'],
]);

const QUESTION = 'reviewDevice';

async function getOwnedFamilies(): Promise<string[]> {
  try {
    return (await getPairedDevices()).flatMap(({ namespace }) => FAMILIES.get(namespace) ?? []);
  } catch (error) {
    corvaneReviewMetrics.recordCounter('CorvaneReviewBottomSheet', 'DeviceInfoError');
    log.error(`The devices can't be read: ${describeError(error)}`);
    return [];
  }
}

/**
 * The family of a device that can be reviewed now, if there is one. On each phone it's only
 * returned once, and only if the caller is still waiting.
 */
export async function findDeviceToReview(
  isStillWanted: () => boolean,
): Promise<string | undefined> {
  if (!(await isQuestionDue(QUESTION))) return undefined;

  for (const family of await getOwnedFamilies()) {
    if (await featureReleaseGating(family, 'CorvaneReviewBottomSheet')) {
      return isStillWanted() && (await claimQuestion(QUESTION)) ? family : undefined;
    }
  }
  return undefined;
}
