import { domainHubManager } from '#home/feed';
import { DomainHubPage } from '#home/page';

export default function HubScreen() {
  return <DomainHubPage manager={domainHubManager} />;
}
