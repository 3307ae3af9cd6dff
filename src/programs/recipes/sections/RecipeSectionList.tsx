import { StyleSheet, View } from 'react-native';

import type { RecipeSectionItem } from '#programs/base';
import { rivuzeSpacing } from '#ui/tokens';

import { RecipeNutritionFacts } from './RecipeNutritionFacts';

/** Shows further sections of the recipe. So far, only nutrition facts are supported. */
export const RecipeSectionList = ({ data }: { data: readonly RecipeSectionItem[] }) =>
  data.map(({ component, content }, index) => (
    <View key={`section-list-item-${index}`} style={styles.item}>
      {component === 'NutritionFacts' && <RecipeNutritionFacts elements={content.elements} />}
    </View>
  ));

const styles = StyleSheet.create({ item: { marginBottom: rivuzeSpacing.xl } });
