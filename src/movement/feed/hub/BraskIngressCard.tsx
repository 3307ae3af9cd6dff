import { navigate } from '#core/navigation';
import { IconMovementActive, RivuzeDomainIngress } from '#home/cards';
import { braskMetrics } from '#movement/for-workouts';

import { braskLocalization } from '../../strings';

/** Leads to movement, for everybody. */
export function BraskIngressCard({ isFirstTimeUser }: { isFirstTimeUser: boolean }) {
  function open() {
    braskMetrics.recordCounter('braskIngressPressed', 'Count', 1);
    navigate('BraskMainPageWrapper', {
      pageToShow: isFirstTimeUser ? 'WelcomePage' : 'DomainPage',
    });
  }

  return (
    <RivuzeDomainIngress
      testID="movement_ingress"
      icon={IconMovementActive}
      showInSection="active"
      ingressText={braskLocalization.getString('hub_card_title')}
      ftue={isFirstTimeUser}
      onPress={open}
    />
  );
}
