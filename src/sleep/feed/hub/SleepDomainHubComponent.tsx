import { IconSleepActive, RivuzeDomainIngress } from '#home/cards';

import { sleepLocalization } from '../../strings';
import { openSleepPage } from '../openSleepPage';
import type { SleepHubData } from './listener';
import { SleepDomainHubCarouselCard } from './SleepDomainHubCarouselCard';

function SleepDomainHubIngress() {
  return (
    <RivuzeDomainIngress
      testID="ingress"
      icon={IconSleepActive}
      showInSection="active"
      ingressText={sleepLocalization.getString('sleep_domain_hub_ingress_title')}
      onPress={() => openSleepPage('hub')}
    />
  );
}

export default function SleepDomainHubComponent(data: SleepHubData) {
  if (data.type === 'ingress') return <SleepDomainHubIngress />;
  return <SleepDomainHubCarouselCard hasBand={data.hasBand} />;
}
