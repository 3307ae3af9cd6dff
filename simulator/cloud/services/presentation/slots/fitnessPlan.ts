/*
 * Fills the fitness hub's slots and the two plan cards on the home page. The records are built
 * anew at each request, but only the pinned card depends on who asks: it reads the person's plans
 * from the recommendations' store.
 */
import { isActive, plansOf } from '../../recommendations/store';
import { cardAnalytics, record, traits } from '../records';
import type { SimulatedSlot } from '../SimulatedSlot';

/**
 * The namespace of both cards on home. A caller must announce it with version 2 or higher to get
 * them.
 */
const PLAN = 'PersonalizedFitnessPlans';

/**
 * The hub gets its sections in this order.
 */
const SECTIONS = [
  'FitnessPersonalizedCard',
  'WeeklyContentSection',
  'HeroMetricCards',
  'ActivityGraphSection',
  'NutritionComponent',
  'PFPEditPlan',
];

const hubSections: SimulatedSlot = {
  pageId: 'FitnessHub',
  slotName: 'Sections',
  // The sections carry nothing but their traits. The name also makes each id unique, as in
  // `fitness-hub-HeroMetricCards`.
  widgets: () => SECTIONS.map((name) => record('Fitness', name, 1, traits(`fitness-hub-${name}`))),
};

const hubTips: SimulatedSlot = {
  pageId: 'FitnessHub',
  slotName: 'FitnessTips',
  widgets: () => [
    record('Insights', 'InsightsTipWidget', 3, {
      engagementMetadata: { analyticsId: 'fitness-tip' },
      tipText: 'Two shorter workouts do as much for you as a long one.',
      ...traits('fitness-tip'),
    }),
  ],
};

/** The plan's card on home. It only shows during a plan, which may begin or end at any time. */
const pinnedCard: SimulatedSlot = {
  pageId: 'Homepage',
  slotName: 'FitnessPlanContent',
  // Looks at the plans at each request, so the card comes and goes with them. Its `ttlMinutes` of
  // 0 replaces the usual five minutes, which could keep an outdated card.
  widgets: ({ person }) =>
    plansOf(person.id).some(isActive)
      ? [
          record(PLAN, 'PfpUpNextPinToTopCard', 2, {
            ...traits('fitness-plan-up-next', { ttlMinutes: 0 }),
            analyticsDataTrait: cardAnalytics({ domainName: 'PFP', objectName: 'up_next_card' }),
          }),
        ]
      : [],
};

const intakeCard: SimulatedSlot = {
  pageId: 'Homepage',
  slotName: 'FitnessPlanIntake',
  // Sends the texts for all three states of the intake at once: not begun, in progress and
  // completed. Nothing here looks at how far the person has come.
  widgets: () => [
    record(PLAN, 'PfpIngressCard', 2, {
      headerTitle: 'Your fitness plan',
      bodyText: 'Workouts that lead to your goal',
      bodySecondaryText: 'Answer a few questions, and get a plan for each week.',
      footerText: 'Get started',
      intakeInProgressBodyText: 'Your plan is nearly there',
      intakeInProgressBodySecondaryText: 'Go on where you left off.',
      intakeInProgressFooterText: 'Continue',
      intakeCompletedBodyText: 'Your plan is ready',
      intakeCompletedBodySecondaryText: 'See what comes next.',
      intakeCompletedFooterText: 'Open your plan',
      ...traits('fitness-plan-intake'),
    }),
  ],
};

export const fitnessPlanSlots = [hubSections, hubTips, pinnedCard, intakeCard];
