import { useEffect } from 'react';

import { navigate } from '#core/navigation';
import { usePfpDomain } from '#fitness-plan';
import { pfpAnalyticsEventLogger } from '#fitness-plan/base';
import { PFPHubNoPlan, PFPIconBlack } from '#fitness-plan/pictures';
import { getString } from '#fitness-plan/strings';
import { RivuzeDomainHubCardFtue, useIsOutOfSight } from '#home/cards';

import { getIntakeState } from '../intakeState';

const PICTURE = { width: 183, height: 150 };

const TEXTS = {
  NOT_STARTED: ['pfp_hub_card_no_plan_message', 'pfp_hub_card_no_plan_cta_text'],
  IN_PROGRESS: [
    'pfp_hub_card_intake_in_progress_message',
    'pfp_hub_card_intake_in_progress_cta_text',
  ],
  COMPLETED: ['pfp_hub_card_intake_completed_message', 'pfp_hub_card_intake_completed_cta_text'],
} as const;

/** For who has no plan: on the domain hub, and on the fitness hub. */
export default function PFPHubCardNoPlan() {
  const [message, ctaText] = TEXTS[usePfpDomain(getIntakeState)];
  const isOutOfSight = useIsOutOfSight();

  useEffect(() => {
    if (isOutOfSight) return;
    // Both tell that it shows. The flags are the events' own.
    pfpAnalyticsEventLogger.logHubCardPressEvent(true);
    pfpAnalyticsEventLogger.logHubCardImpressionEvent(false);
  }, [isOutOfSight]);

  return (
    <RivuzeDomainHubCardFtue
      testID="pfp-domain-hub-no-plan"
      header={getString('pfp_hub_card_header')}
      headerIcon={PFPIconBlack}
      ftueImage={<PFPHubNoPlan {...PICTURE} />}
      message={getString(message)}
      ctaText={getString(ctaText)}
      onPress={() => navigate('FitnessIntakeFlow')}
    />
  );
}
