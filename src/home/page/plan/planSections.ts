// The feed's two sections of the fitness plan. The dealer deals neither slot.

import type { CardMetadataMap } from '#home/cards';
import { homePageMetrics } from '#home/feed';
import { useIsPinnedFitnessContentCohortixEnabled } from '#home/treatments';

import {
  useIsFitnessPlanInterventionContentCohortixEnabled,
  useIsUserEnrolledInFitnessPlan,
} from './interventionGate';
import { getString } from './strings';
import { usePlanSection, type PlanSection } from './usePlanSection';

const { recordCounter } = homePageMetrics;

const PLAN_CONTENT: PlanSection = {
  slotType: 'FitnessPlanContent',
  title: getString('fitness_content_section_title'),
  logNames: { cards: 'Fitness Content Cards', items: 'Fitness Plan Content Items' },
  recordCount(count) {
    recordCounter('FitnessPlanHasContent', 'Count', Number(count > 0));
    recordCounter('FitnessPlanContentLengthErrorCount', 'Count', Number(count > 1));
  },
};

const INTERVENTIONS: PlanSection = {
  slotType: 'Intervention',
  title: getString('fitness_plan_intervention_content_section_title'),
  logNames: {
    cards: 'Fitness Plan Intervention Content Cards',
    items: 'Fitness Plan Intervention Content Items',
  },
  recordCount(count) {
    recordCounter('FitnessPlanInterventionHasContent', 'Count', Number(count > 0));
    recordCounter('FitnessPlanInterventionContentSuccessRate', 'SuccessRate', Number(count === 1));
  },
};

/** `awaitedSlots` are the slots that the server is being asked for. */
export function useFitnessPlanContent(cards: CardMetadataMap, awaitedSlots: readonly string[]) {
  const isOpen = useIsPinnedFitnessContentCohortixEnabled();
  return usePlanSection(PLAN_CONTENT, cards, isOpen, awaitedSlots.includes(PLAN_CONTENT.slotType));
}

export function useFitnessPlanInterventionContent(cards: CardMetadataMap) {
  const isEnabled = useIsFitnessPlanInterventionContentCohortixEnabled();
  const isEnrolled = useIsUserEnrolledInFitnessPlan();
  return usePlanSection(INTERVENTIONS, cards, isEnabled && isEnrolled, false);
}
