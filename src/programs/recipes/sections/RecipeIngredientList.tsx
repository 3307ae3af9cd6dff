import { StyleSheet, View } from 'react-native';

import type { IngredientSection } from '#programs/base';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { RecipeSectionHeader } from './RecipeSectionHeader';
import { sectionStyles } from './sectionStyles';

/** Lists the ingredients by their kinds. */
export const RecipeIngredientList = ({ data }: { data: IngredientSection }) => (
  <View testID="recipe-section-list">
    <RecipeSectionHeader title={data.title} />
    {data.ingredientCategories.map(({ title, ingredientItems }, index, categories) => (
      <View
        key={`ingredients-list-${index}`}
        style={[
          styles.category,
          ingredientItems.length > 0 && index < categories.length - 1 && sectionStyles.line,
        ]}
      >
        {!!title && (
          <RivuzeText role="heading" aria-level={4} style={sectionStyles.subtitle}>
            {title}
          </RivuzeText>
        )}
        {ingredientItems.map(({ ingredientText }, item) => (
          <RivuzeText key={item}>{ingredientText}</RivuzeText>
        ))}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  category: { gap: rivuzeSpacing.small, paddingVertical: rivuzeSpacing.base },
});
