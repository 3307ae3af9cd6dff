import { useEffect } from 'react';

import { usePfpDomain } from '#fitness-plan';
import { pfpAnalyticsEventLogger } from '#fitness-plan/base';
import { getString } from '#fitness-plan/strings';
import { useIsOutOfSight } from '#home/cards';

import { getIntakeState } from '../intakeState';

const TEXTS = {
  NOT_STARTED: ['pfp_hub_card_no_plan_message', 'pfp_hub_card_no_plan_cta_text'],
  IN_PROGRESS: [
    'pfp_hub_card_intake_in_progress_message',
    'pfp_hub_card_intake_in_progress_cta_text',
  ],
  COMPLETED: ['pfp_hub_card_intake_completed_message', 'pfp_hub_card_intake_completed_cta_text'],
} as const;

/** The texts for people without a plan. They depend on how far the intake has come. */
export function usePlanInvitation() {
  const [message, ctaText] = TEXTS[usePfpDomain(getIntakeState)];
  const isOutOfSight = useIsOutOfSight();

  useEffect(() => {
    if (isOutOfSight) return;
    // Both events report that the card shows. They want these flags.
    pfpAnalyticsEventLogger.logHubCardPressEvent(true);
    pfpAnalyticsEventLogger.logHubCardImpressionEvent(false);
  }, [isOutOfSight]);

  return { message: getString(message), ctaText: getString(ctaText) };
}
