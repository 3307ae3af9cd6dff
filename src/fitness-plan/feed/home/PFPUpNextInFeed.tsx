import { usePfpDomain } from '#fitness-plan';
import { isWithoutPlan } from '#fitness-plan/data';
import { PFPIconTropical300 } from '#fitness-plan/pictures';
import { getString } from '#fitness-plan/strings';
import { usePfpUpNextWidget } from '#fitness-plan/up-next';
import { RivuzeFeedCard, usePressWithImpressionAndAnalytics } from '#home/cards';
import type { AnalyticsMetadata } from '#home/contract';
import { inCapitals } from '#ui/strings';

import { openFitnessPlan } from '../openFitnessPlan';

export interface PFPUpNextInFeedProps {
  /** The key of a card that the domain has offered itself. */
  cardKey?: string;
  /** The metadata of a card that the presentation service has pinned. */
  analyticsMetadata?: AnalyticsMetadata;
}

/**
 * Shows the plan's next workouts. It takes no room without a plan, or when no workouts are left.
 */
export default function PFPUpNextInFeed({ cardKey, analyticsMetadata }: PFPUpNextInFeedProps) {
  // While nobody knows, the next workouts say that they load.
  const hasNoPlan = usePfpDomain(isWithoutPlan);
  const { widget: UpNext } = usePfpUpNextWidget();
  const onPress = usePressWithImpressionAndAnalytics(openFitnessPlan, cardKey, analyticsMetadata);
  if (hasNoPlan || !UpNext) return null;

  return (
    <RivuzeFeedCard
      testID="pfp-up-next-in-feed"
      header={inCapitals(getString('up_next_section_title'))}
      headerIcon={PFPIconTropical300}
      footer={getString('pfp_hub_card_intake_completed_cta_text')}
      onPress={onPress}
    >
      <UpNext isOnHome />
    </RivuzeFeedCard>
  );
}
