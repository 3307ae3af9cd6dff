import { navigate } from '#core/navigation';
import { PFPHubNoPlan, PFPIconBlack } from '#fitness-plan/pictures';
import { getString } from '#fitness-plan/strings';
import { RivuzeDomainHubCardFtue } from '#home/cards';

import { usePlanInvitation } from './usePlanInvitation';

const PICTURE = { width: 183, height: 150 };

/** Invites people without a plan on the domain hub. */
export default function PFPHubCardNoPlan() {
  return (
    <RivuzeDomainHubCardFtue
      {...usePlanInvitation()}
      testID="pfp-domain-hub-no-plan"
      header={getString('pfp_hub_card_header')}
      headerIcon={PFPIconBlack}
      ftueImage={<PFPHubNoPlan {...PICTURE} />}
      onPress={() => navigate('FitnessIntakeFlow')}
    />
  );
}
