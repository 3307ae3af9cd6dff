import { navigate } from '#core/navigation';
import { PFPHubNoPlan } from '#fitness-plan/pictures';
import { getString } from '#fitness-plan/strings';
import { PageMessage } from '#ui/pages';

import { usePlanInvitation } from './usePlanInvitation';

/**
 * Invites to a plan on the plan's own page. Below the last plan's result it takes no more room than
 * its words.
 */
export function PlanInvitation({ isBelowResult = false }) {
  const { message, ctaText } = usePlanInvitation();

  return (
    <PageMessage
      picture={isBelowResult ? undefined : PFPHubNoPlan}
      title={getString('plan_invitation_title')}
      text={message}
      action={{ title: ctaText, onPress: () => navigate('FitnessIntakeFlow') }}
    />
  );
}
