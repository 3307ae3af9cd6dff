import type { RecommendedSet } from '../../common/records';

/** Whether these play without their introductions. */
export const checkSkipCorrectivesForSession = async (
  _sets: readonly RecommendedSet[],
): Promise<boolean> => false;

export const storeRecommendedSetSkipInstructionsState = async (
  _sets: readonly RecommendedSet[],
  _isSkipped: boolean,
): Promise<void> => {};
