import { useStoreSelector } from '#core/store';
import { IconVbmActive, IconVbmDisabled, RivuzeDomainIngress } from '#home/cards';

import { vbmL10n } from '../../strings';
import { onToneIngressFromHub } from '../ingress';
import { HubToneCardWithAccessory, HubToneCardWithoutAccessory } from './HubToneCards';
import type { ToneDomainHubData } from './listener';

const TONE_DOMAIN_INGRESS_CARD_TEST_ID = 'tone-domain-ingress-vbm-card';

function ToneDomainIngressCard({ showInSection }: { showInSection: 'active' | 'inactive' }) {
  const isNew = useStoreSelector(
    ({ verrinDomain }) =>
      !verrinDomain?.enrollment.enrollmentStatus &&
      !verrinDomain?.sessionHistoryState.hasHistoricalData,
  );
  return (
    <RivuzeDomainIngress
      testID={TONE_DOMAIN_INGRESS_CARD_TEST_ID}
      icon={showInSection === 'active' ? IconVbmActive : IconVbmDisabled}
      showInSection={showInSection}
      ingressText={vbmL10n.getString('vbm_domain_name')}
      ftue={isNew}
      onPress={onToneIngressFromHub}
    />
  );
}

export default function ToneDomainHubComponent(data: ToneDomainHubData) {
  switch (data.card) {
    case 'ingress':
      return <ToneDomainIngressCard showInSection={data.showInSection} />;
    case 'withAccessory':
      return <HubToneCardWithAccessory />;
    case 'withoutAccessory':
      return <HubToneCardWithoutAccessory />;
  }
}
