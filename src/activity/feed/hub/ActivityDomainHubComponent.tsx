import { activityLocalization } from '#activity/strings';
import { navigate } from '#core/navigation';
import { IconActivityActive, RivuzeDomainHubCardFtue, RivuzeDomainIngress } from '#home/cards';

import { IconActivityFtueHubCard } from '../pictures';
import { ActivityDomainHubCarouselCard } from './ActivityDomainHubCarouselCard';
import { openWeek } from './openFromHub';
import { useExpectsActivityFtue } from './useExpectsActivityFtue';

const { getString } = activityLocalization;
const PICTURE_SIZE = 128;

const openIntroduction = () => navigate('ActivityFTUELandingPage');

function ActivityDomainHubIngress({ ftue }: { ftue: boolean }) {
  return (
    <RivuzeDomainIngress
      testID="ingress"
      icon={IconActivityActive}
      ingressText={getString('activity_domain_hub_ingress_title')}
      ftue={ftue}
      onPress={ftue ? openIntroduction : openWeek}
    />
  );
}

function ActivityDomainHubFtueCard() {
  return (
    <RivuzeDomainHubCardFtue
      testID="activity-ftue-card"
      header={getString('activity_domain_hub_ingress_title')}
      headerIcon={IconActivityActive}
      ftueImage={<IconActivityFtueHubCard width={PICTURE_SIZE} />}
      message={getString('activity_domain_hub_card_ftue_description')}
      ctaText={getString('learn_more')}
      onPress={openIntroduction}
    />
  );
}

export default function ActivityDomainHubComponent(item: { type: 'ingress' | 'carousel-card' }) {
  const ftue = useExpectsActivityFtue();
  if (ftue === undefined) return null;
  if (item.type === 'ingress') return <ActivityDomainHubIngress ftue={ftue} />;
  return ftue ? <ActivityDomainHubFtueCard /> : <ActivityDomainHubCarouselCard />;
}
