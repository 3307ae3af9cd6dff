import { IconSleepActive, RivuzeDomainIngress } from '#home/cards';

import { sleepLocalization } from '../../strings';
import { openSleepPage } from '../openSleepPage';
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

export default function SleepDomainHubComponent({ type }: { type: 'ingress' | 'carousel-card' }) {
  return type === 'ingress' ? <SleepDomainHubIngress /> : <SleepDomainHubCarouselCard />;
}
