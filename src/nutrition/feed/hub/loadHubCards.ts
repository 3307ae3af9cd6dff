import { NutritionCohortixs } from '#nutrition/client';
import { RivuzeCohortix } from '#platform/configuration';

import { reloadOnNews } from '../reloadOnNews';
import { expectsFtue } from './expectsFtue';

export type NutritionDomainHubData =
  | { type: 'ingress'; showFeature: boolean; slotType: 'active' | 'inactive'; ftue?: boolean }
  | { type: 'carousel-card'; showFeature: boolean; ftue?: boolean };

async function isFeatureShown(): Promise<boolean> {
  const { NutritionDomainCohortix } = NutritionCohortixs;
  return (await RivuzeCohortix.getTreatmentAndRecordTrigger(NutritionDomainCohortix)) === 'T1';
}

export const loadHubIngress = async (): Promise<NutritionDomainHubData> => ({
  type: 'ingress',
  showFeature: await isFeatureShown(),
  slotType: 'active',
  ftue: await expectsFtue().catch(() => undefined),
});

/**
 * The hub's card. Undefined once the person has a menu, because an empty card would take a place in
 * the carousel.
 */
export async function loadHubCard(): Promise<NutritionDomainHubData | undefined> {
  reloadOnNews();
  const isShown = (await isFeatureShown()) && (await expectsFtue());
  return isShown ? { type: 'carousel-card', showFeature: true, ftue: true } : undefined;
}
