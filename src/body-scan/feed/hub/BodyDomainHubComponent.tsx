import { ConnectedBodyDomainHubCard } from './ConnectedBodyDomainHubCard';
import { ConnectedIngressCard } from './ConnectedIngressCard';
import type { BodyDomainHubData } from './listener';

export default function BodyDomainHubComponent(data: BodyDomainHubData) {
  return data.card === 'ingress' ? (
    <ConnectedIngressCard active={data.active} />
  ) : (
    <ConnectedBodyDomainHubCard {...data} />
  );
}
