import { RivuzeDomainIngress } from '#home/cards';
import { IconNutrition } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';

import { openMenu } from './openMenu';

interface NutritionDomainHubIngressProps {
  showFeature: boolean;
  slotType: 'active' | 'inactive';
  /** Whether the person has yet to get their first menu. */
  ftue?: boolean;
}

export const NutritionDomainHubIngress = (props: NutritionDomainHubIngressProps) =>
  props.showFeature && (
    <RivuzeDomainIngress
      testID="ingress"
      icon={IconNutrition}
      showInSection={props.slotType}
      ingressText={getString('nutrition_domain_hub_ingress_title')}
      ftue={props.slotType === 'active' ? props.ftue : undefined}
      onPress={() => openMenu('nutrition_hub_tab_clicked')}
    />
  );
