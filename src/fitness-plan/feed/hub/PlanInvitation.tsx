import { navigate } from '#core/navigation';
import { PFPHubNoPlan } from '#fitness-plan/pictures';
import { getString } from '#fitness-plan/strings';
import { PageMessage } from '#ui/pages';

import { usePlanInvitation } from './usePlanInvitation';

/** In the plan's place on its own page. */
export function PlanInvitation() {
  const { message, ctaText } = usePlanInvitation();

  return (
    <PageMessage
      picture={PFPHubNoPlan}
      title={getString('plan_invitation_title')}
      text={message}
      action={{ title: ctaText, onPress: () => navigate('FitnessIntakeFlow') }}
    />
  );
}
