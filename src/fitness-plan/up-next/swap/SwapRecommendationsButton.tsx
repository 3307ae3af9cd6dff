import { useState } from 'react';

import { getPfpDomain } from '#fitness-plan';
import { PfpLog } from '#fitness-plan/base';
import { fetchAndStoreFitnessRecommendations, type WorkoutCardData } from '#fitness-plan/data';
import { dropLoadsUnderWay } from '#fitness-plan/enrolment';
import { healthRecClientInvoker } from '#fitness-plan/service';
import { getString } from '#fitness-plan/strings';
import { describeError } from '#platform/utilities';
import { RivuzeLinkButton } from '#ui/second-generation';

import { SwapRecommendationsBottomSheet } from './SwapRecommendationsBottomSheet';

/**
 * Asks for other recommendations, up to "BETA 1". The chosen workout runs already, so a failure is
 * only logged.
 */
async function updateRecommendations(): Promise<void> {
  const { fitnessRecommendations, latestPlan } = getPfpDomain();
  if (!fitnessRecommendations || !latestPlan) return;
  try {
    await healthRecClientInvoker.updateRecommendations(
      fitnessRecommendations.recommendationsSetId,
      latestPlan.id,
    );
    dropLoadsUnderWay();
    await fetchAndStoreFitnessRecommendations();
  } catch (error) {
    PfpLog.warn(`The workouts stay as they were: ${describeError(error)}`);
  }
}

interface SwapRecommendationsButtonProps {
  alternatives: readonly WorkoutCardData[];
  /** The id of the recommendation set, and from "BETA 2" on of the recommendation. */
  recommendationId: string;
  /** The title of the workout that would be replaced. */
  title: string;
}

/** Offers other workouts in place of a recommended one. */
export function SwapRecommendationsButton(props: SwapRecommendationsButtonProps) {
  const [isSheetVisible, setIsSheetVisible] = useState(false);
  const text = getString('swap_button_text');

  return (
    <>
      <RivuzeLinkButton
        size="small"
        text={text}
        accessibilityLabel={`${text}: ${props.title}`}
        onPress={() => setIsSheetVisible(true)}
      />
      <SwapRecommendationsBottomSheet
        isVisible={isSheetVisible}
        setVisible={setIsSheetVisible}
        updateRecommendations={() => void updateRecommendations()}
        recommendationsCardsData={props.alternatives}
        recommendationsSetId={props.recommendationId}
      />
    </>
  );
}
