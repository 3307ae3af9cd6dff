import { createElement } from 'react';

import { loadWhenShown } from '#core/manifest';
import { createWidgetTransformer } from '#presentation/client';
import { Fitness } from '#presentation/schema';

const loadSections = () => import('./hub/hubSections');
type SectionName = keyof Awaited<ReturnType<typeof loadSections>>;

/**
 * The sections read their data themselves: the service's records only say where each one stands.
 */
function defineSection(Record: Parameters<typeof createWidgetTransformer>[0], name: SectionName) {
  const Section = loadWhenShown(async () => ({ default: (await loadSections())[name] }));
  // The key keeps a section's state when the service changes the order.
  const element = createElement(Section, { key: name });
  return { element, transformer: createWidgetTransformer(Record, () => element) };
}

const SECTIONS = [
  defineSection(Fitness.FitnessPersonalizedCardV1, 'FitnessPersonalizedCard'),
  defineSection(Fitness.WeeklyContentSectionV1, 'FitnessWeeklyContentSection'),
  defineSection(Fitness.HeroMetricCardsV1, 'FitnessHeroMetricCards'),
  defineSection(Fitness.ActivityGraphSectionV1, 'FitnessActivityGraphSection'),
  defineSection(Fitness.NutritionComponentV1, 'FitnessNutritionComponent'),
  defineSection(Fitness.PFPEditPlanV1, 'FitnessEditPlanSection'),
];

/** The hub's sections in their usual order. */
export const hubSections = SECTIONS.map(({ element }) => element);

/** What the presentation service may place on the fitness hub. */
export const fitnessWidgetTransformers = () => SECTIONS.map(({ transformer }) => transformer);
