/*
 * Offers a body scan as an `AssessmentCard`, with texts that depend on the plan's version, its
 * goal and whether it's in its final week. A press logs the interaction and opens the scan. Up to
 * "BETA 1" there is also an X button, which only raises a flag in the plan's state.
 */
import { pfpActionCreators, usePfpDomain } from '#fitness-plan';
import { navigateToBodyScanAndThenBackToFitnessHubPage } from '#fitness-plan/actions';
import {
  dispatchPFPAction,
  isCachedPfpVersionAtMost,
  isCachedPfpVersionBefore,
  pfpAnalyticsEventLogger,
  PfpLog,
} from '#fitness-plan/base';
import { getPlanGoal } from '#fitness-plan/data';
import { BodyCamera, BodyMWE } from '#fitness-plan/pictures';

import { AssessmentCard } from './AssessmentCard';

/** Asks whether the person wants to be reminded later. */
function askToDismiss() {
  PfpLog.info('User pressed x button on body scan card');
  dispatchPFPAction(pfpActionCreators.setDisplayBodyScanBottomSheet(true));
}

/**
 * The final week matters from "BETA 2" on: "BETA 1" gives the benchmark label in any week. From
 * "BETA 3" on the label isn't shown, as `AssessmentCard` then uses `fromBeta3`.
 */
function getLabelKey(isInFinalWeek: boolean) {
  if (isCachedPfpVersionBefore('BETA 2')) return 'up_next_benchmark_label';
  return isInFinalWeek ? 'up_next_required_label' : 'up_next_highly_recommended_label';
}

function takeScan() {
  pfpAnalyticsEventLogger.logUpNextBenchmarkInteraction('BODY_SCAN');
  navigateToBodyScanAndThenBackToFitnessHubPage();
}

/** Shows that a body scan is due. */
export function UpNextBodyComponent({ isInFinalWeek }: { isInFinalWeek: boolean }) {
  // Any goal but 'LOSE_FAT', and also a goal that isn't known yet, gets the title about building
  // muscle.
  const goal = usePfpDomain(getPlanGoal);

  return (
    <AssessmentCard
      beforeBeta3={{
        titleKey: 'up_next_body_title',
        labelKey: getLabelKey(isInFinalWeek),
        icon: BodyCamera,
        onPressXButton: isCachedPfpVersionAtMost('BETA 1') ? askToDismiss : undefined,
      }}
      fromBeta3={{
        titleKey:
          goal === 'LOSE_FAT' ? 'lose_fat_assessment_title' : 'build_muscle_assessment_title',
        descriptionKey: 'build_muscle_lose_fat_description',
        icon: BodyMWE,
      }}
      onPress={takeScan}
    />
  );
}
