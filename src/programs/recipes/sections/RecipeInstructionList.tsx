import { StyleSheet, View } from 'react-native';

import type { InstructionSection } from '#programs/base';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { RecipeSectionHeader } from './RecipeSectionHeader';
import { sectionStyles } from './sectionStyles';

/** Lists the steps of the recipe. */
export const RecipeInstructionList = ({ data }: { data: InstructionSection }) => (
  <View testID="recipe-instruction-list">
    <RecipeSectionHeader title={data.title} />
    {data.instructions.map(({ title, text }, index, steps) => (
      <View
        key={`instruction-list-${index}`}
        style={[styles.step, index < steps.length - 1 && sectionStyles.line]}
      >
        <RivuzeText style={sectionStyles.subtitle}>{title}</RivuzeText>
        {!!text && <RivuzeText style={styles.text}>{text}</RivuzeText>}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  step: { gap: rivuzeSpacing.tiny, paddingVertical: rivuzeSpacing.base },
  text: rivuzeFontsV2.paragraphBase,
});
