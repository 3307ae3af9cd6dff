import type { CollectionType } from '#platform/catalog';
import { ONE_DAY_MS } from '#platform/utilities';
import type { UserExperimentWrapper } from '#programs/base';

import { didViewResult, updateResultsViewed } from '../objects';

/** For this long after a program's end, its results can still change. */
export const VIEW_REPORT_LIMIT_DAYS = 7;

/** Whether a program's answers can still change. Its end is in epoch milliseconds. */
export const isReportRecent = (expectedEndTime: number): boolean =>
  Date.now() - expectedEndTime <= VIEW_REPORT_LIMIT_DAYS * ONE_DAY_MS;

/** Whether a sheet for this outcome opens by itself. If so, the results count as viewed. */
async function shouldShowSheet(
  { userExperimentInstance, adherence }: UserExperimentWrapper,
  isForAdhered: boolean,
): Promise<boolean> {
  const { expectedEndTime, experimentInstanceId } = userExperimentInstance;
  if (adherence?.rate.isAdhered !== isForAdhered || !isReportRecent(expectedEndTime)) return false;
  if (await didViewResult(experimentInstanceId)) return false;

  void updateResultsViewed(experimentInstanceId);
  return true;
}

/** Whether the results page congratulates when it opens. True only once for each program. */
export const shouldShowCelebrationBottomSheet = (
  wrapper: UserExperimentWrapper,
): Promise<boolean> => shouldShowSheet(wrapper, true);

/**
 * Whether the results page asks about the answers when it opens. True only once for each program.
 */
export const shouldShowAdherenceBottomSheet = async (
  wrapper: UserExperimentWrapper,
  collectionType: CollectionType,
): Promise<boolean> => collectionType === 'BOOLEAN' && shouldShowSheet(wrapper, false);

export const shouldShowEditAdherenceButton = (
  collectionType: CollectionType,
  /** The program's end, in epoch milliseconds. */
  expectedEndTime: number,
): boolean => collectionType === 'BOOLEAN' && isReportRecent(expectedEndTime);
