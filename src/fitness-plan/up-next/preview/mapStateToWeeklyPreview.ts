import type { PFPDomainState } from '#fitness-plan';
import {
  getRangeOfFirstWeekInPlan,
  getRangeOfNextWeek,
  isCachedPfpVersionAtLeast,
  isCachedPfpVersionBefore,
  isDateInNextWeekOrEarlier,
} from '#fitness-plan/base';
import {
  getCardsDataFromLabs,
  getCurrentWeekOfPlan,
  getPlanStartDateStr,
  getRecommendedWorkoutsNextWeek,
  getWorkoutAdherenceGoal,
  type WorkoutCardData,
} from '#fitness-plan/data';
import { getString } from '#fitness-plan/strings';

import { getWeeklyPreviewParagraphText, isFirstWeekPending } from './getWeeklyPreviewParagraphText';

interface PreviewState {
  pfpDomain: PFPDomainState;
  labDomain: Parameters<typeof getCardsDataFromLabs>[0];
}

/** The next week's workouts. Undefined while they aren't known. */
function getNextWorkouts({ pfpDomain, labDomain }: PreviewState) {
  const contents = getRecommendedWorkoutsNextWeek(pfpDomain);
  const cards = contents && getCardsDataFromLabs(labDomain, contents);
  return isCachedPfpVersionBefore('BETA 2')
    ? cards?.slice(0, getWorkoutAdherenceGoal(pfpDomain) ?? 0)
    : cards;
}

export interface WeeklyPreview {
  headerText?: string;
  subheaderText?: string;
  paragraphText?: string;
  recommendationsCardsData?: readonly WorkoutCardData[];
  displayBodyScan: boolean;
  displayMovementAssessment: boolean;
}

/** The preview of the plan's next week, or of its first one until that is done. */
export function mapStateToWeeklyPreview(state: PreviewState): WeeklyPreview {
  const { pfpDomain } = state;
  const { nextBodyScanDate, nextMovementAssessmentDate } = pfpDomain.benchmarksRecommendations;
  const startDate = getPlanStartDateStr(pfpDomain);
  const week = getCurrentWeekOfPlan(pfpDomain);
  const isFirst = isFirstWeekPending(pfpDomain);
  const isDueByThen = (date: string | undefined) =>
    !isFirst && !!startDate && !!date && isDateInNextWeekOrEarlier(startDate, date);

  return {
    headerText:
      week === undefined ? undefined : getString('week_n', { WEEK_NUM: isFirst ? 1 : week + 1 }),
    subheaderText:
      startDate && (isFirst ? getRangeOfFirstWeekInPlan(startDate) : getRangeOfNextWeek(startDate)),
    paragraphText: getWeeklyPreviewParagraphText(pfpDomain),
    recommendationsCardsData: isFirst ? [] : getNextWorkouts(state),
    displayBodyScan: isDueByThen(nextBodyScanDate),
    displayMovementAssessment:
      isCachedPfpVersionAtLeast('BETA 1') && isDueByThen(nextMovementAssessmentDate),
  };
}
