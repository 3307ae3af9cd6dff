import { View } from 'react-native';

import { RivuzeText } from '#ui/text';

import { useComponentMountMetric } from '../data/hubMetrics';

/** It keeps the place of a section that the service doesn't send yet. */
export function FitnessNutritionComponent() {
  useComponentMountMetric('NutritionComponentMount');
  return (
    <View>
      <RivuzeText>(TODO renderNutritionSection)</RivuzeText>
    </View>
  );
}
