import { RelatedLabsWidget } from '#programs';

import { useDisplayOptions } from '../data/displayOptions';
import { useComponentMountMetric } from '../data/hubMetrics';

/** Recipes and programs that complement the workouts. */
export function FitnessNutritionComponent() {
  useComponentMountMetric('NutritionComponentMount');
  const { enableNutritionContent } = useDisplayOptions('fitnessNutritionContent');
  if (!enableNutritionContent) return null;
  return <RelatedLabsWidget domains={['NUTRITION']} embeddedPageName="FitnessHubPage" />;
}
