import { createElement } from 'react';

import { loadWhenShown } from '#core/manifest';
import { createWidgetTransformer } from '#presentation/client';
import { Fitness } from '#presentation/schema';

const loadSections = () => import('./hub/hubSections');
type SectionName = keyof Awaited<ReturnType<typeof loadSections>>;

/** The sections read their data themselves: the records only say where they stand. */
function draw(name: SectionName) {
  const Section = loadWhenShown(async () => ({ default: (await loadSections())[name] }));
  return () => createElement(Section);
}

const TRANSFORMERS = [
  createWidgetTransformer(Fitness.FitnessPersonalizedCardV1, draw('FitnessPersonalizedCard')),
  createWidgetTransformer(Fitness.WeeklyContentSectionV1, draw('FitnessWeeklyContentSection')),
  createWidgetTransformer(Fitness.HeroMetricCardsV1, draw('FitnessHeroMetricCards')),
  createWidgetTransformer(Fitness.ActivityGraphSectionV1, draw('FitnessActivityGraphSection')),
  createWidgetTransformer(Fitness.NutritionComponentV1, draw('FitnessNutritionComponent')),
  createWidgetTransformer(Fitness.PFPEditPlanV1, draw('FitnessEditPlanSection')),
];

/** What the presentation service may place on the fitness hub. */
export const fitnessWidgetTransformers = () => [...TRANSFORMERS];
