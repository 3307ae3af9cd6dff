import { useEffect, useState } from 'react';

import type { PFPDomainState } from '#fitness-plan';
import { isDateInThePastOrToday } from '#fitness-plan/base';
import {
  fetchAndStoreBenchmarksRecommendations,
  getCurrentWeekOfPlan,
  getPlanLengthInWeeks,
  isBodyScanReminderDismissed,
} from '#fitness-plan/data';

import { UpNextBodyComponent } from '../cards/assessments/UpNextBodyComponent';
import { UpNextMovementComponent } from '../cards/assessments/UpNextMovementComponent';
import { UpNextMWEComponent } from '../cards/assessments/UpNextMWEComponent';
import { UpNextRHRComponent } from '../cards/assessments/UpNextRHRComponent';

/** The sheet that dismisses the reminder has closed, or the plan is another: it's asked again. */
function useIsBodyScanWanted({ miscFlags, benchmarksRecommendations }: PFPDomainState): boolean {
  const [isWanted, setIsWanted] = useState(false);
  const isSheetOpen = miscFlags.displayBodyScanBottomSheetInFitnessPlanPage;
  const date = benchmarksRecommendations.nextBodyScanDate;

  useEffect(() => {
    let isCurrent = true;
    const show = (isDismissed: boolean) => {
      if (isCurrent) setIsWanted(!isDismissed);
    };
    // A dismissal that can't be read is none.
    if (!isSheetOpen) void isBodyScanReminderDismissed().then(show, () => show(false));
    return () => {
      isCurrent = false;
    };
  }, [isSheetOpen, date]);

  return isWanted;
}

// The others load the next dates by themselves.
const loadDates = () => void fetchAndStoreBenchmarksRecommendations();

/** The measurements that the plan asks for by now, each as a row. */
export function useDueAssessments(plan: PFPDomainState) {
  const isBodyScanWanted = useIsBodyScanWanted(plan);
  const dates = plan.benchmarksRecommendations;
  const isDue = (date: string | undefined) => date !== undefined && isDateInThePastOrToday(date);
  const isInFinalWeek = getCurrentWeekOfPlan(plan) === getPlanLengthInWeeks(plan);

  return [
    isDue(dates.nextMovementAssessmentDate) && <UpNextMovementComponent key="movement" />,
    isDue(dates.nextBodyScanDate) && isBodyScanWanted && (
      <UpNextBodyComponent key="body" isInFinalWeek={isInFinalWeek} />
    ),
    isDue(dates.nextManualWeightEntry) && (
      <UpNextMWEComponent key="weight" onManualWeightEntryComplete={loadDates} />
    ),
    isDue(dates.nextRestingHeartRate) && <UpNextRHRComponent key="heart rate" />,
  ].filter((row) => row !== false);
}
