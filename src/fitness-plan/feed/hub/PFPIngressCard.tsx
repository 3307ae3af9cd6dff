import { useEffect } from 'react';

import { usePfpDomain } from '#fitness-plan';
import { pfpAnalyticsEventLogger } from '#fitness-plan/base';
import { isUserFTUInPFP } from '#fitness-plan/data';
import { PFPIconTropical300 } from '#fitness-plan/pictures';
import { getString } from '#fitness-plan/strings';
import { RivuzeDomainIngress, useIsOutOfSight } from '#home/cards';

import { openFitnessPlan } from '../openFitnessPlan';

function open(): void {
  pfpAnalyticsEventLogger.logPfpIngressCardPressEvent();
  openFitnessPlan();
}

/** Leads to the plan, or to a first one. */
export default function PFPIngressCard() {
  const isFirstTimeUser = usePfpDomain(isUserFTUInPFP);
  const isOutOfSight = useIsOutOfSight();

  useEffect(() => {
    if (!isOutOfSight) pfpAnalyticsEventLogger.logPfpIngressCardImpressionEvent();
  }, [isOutOfSight]);

  return (
    <RivuzeDomainIngress
      testID="pfp_ingress"
      icon={PFPIconTropical300}
      showInSection="active"
      ingressText={getString('pfp_ingress_card_header')}
      ftue={isFirstTimeUser}
      onPress={open}
    />
  );
}
