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

/** Up to "BETA 1". The workout that was chosen runs by now, so a failure is for the log alone. */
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
  /** From "BETA 2" on the recommendation's id. */
  recommendationId: string;
  /** What would be swapped. */
  title: string;
}

/** Offers other workouts in a recommended one's place. */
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
