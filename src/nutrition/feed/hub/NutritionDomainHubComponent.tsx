import { useObservable } from '#platform/utilities';

import { ftueAnswers } from './expectsFtue';
import type { NutritionDomainHubData } from './loadHubCards';
import { NutritionDomainHubCarouselCard } from './NutritionDomainHubCarouselCard';
import { NutritionDomainHubIngress } from './NutritionDomainHubIngress';

export default function NutritionDomainHubComponent(data: NutritionDomainHubData) {
  const ftue = useObservable(ftueAnswers) ?? data.ftue;
  return data.type === 'ingress' ? (
    <NutritionDomainHubIngress {...data} ftue={ftue} />
  ) : (
    <NutritionDomainHubCarouselCard {...data} ftue={ftue} />
  );
}
