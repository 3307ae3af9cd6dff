import { useEffect, useState } from 'react';

import type { PFPDomainState } from '#fitness-plan';
import { loadNextDate } from '#fitness-plan/actions';
import { isDateInThePastOrToday } from '#fitness-plan/base';
import {
  getCurrentWeekOfPlan,
  getPlanLengthInWeeks,
  isBodyScanReminderDismissed,
} from '#fitness-plan/data';

import { UpNextBodyComponent } from '../cards/assessments/UpNextBodyComponent';
import { UpNextMovementComponent } from '../cards/assessments/UpNextMovementComponent';
import { UpNextMWEComponent } from '../cards/assessments/UpNextMWEComponent';
import { UpNextRHRComponent } from '../cards/assessments/UpNextRHRComponent';

/**
 * Whether the person should be asked for a body scan. It's checked again when the sheet for
 * dismissing the reminder has closed, and when the scan's date changes.
 */
function useIsBodyScanWanted({ miscFlags, benchmarksRecommendations }: PFPDomainState): boolean {
  const [isWanted, setIsWanted] = useState(false);
  const isSheetOpen = miscFlags.displayBodyScanBottomSheetInFitnessPlanPage;
  const date = benchmarksRecommendations.nextBodyScanDate;

  useEffect(() => {
    let isCurrent = true;
    const show = (isDismissed: boolean) => {
      if (isCurrent) setIsWanted(!isDismissed);
    };
    // If the dismissal can't be read, the person is asked.
    if (!isSheetOpen) void isBodyScanReminderDismissed().then(show, () => show(false));
    return () => {
      isCurrent = false;
    };
  }, [isSheetOpen, date]);

  return isWanted;
}

// The other measurements reload the dates by themselves.
const loadDates = () => void loadNextDate('nextManualWeightEntry');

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
