import { StyleSheet, View } from 'react-native';

import { VerticalSpacer } from '#nutrition/parts';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { FruitsAndVeggies, type Servings } from './FruitsAndVeggies';

interface WeeklyFoodMetricsProps {
  title: string;
  description: string;
  footnote: string;
  weeklyMetrics: readonly Servings[];
}

/** The week's servings as bars. */
export const WeeklyFoodMetrics = (props: WeeklyFoodMetricsProps) => (
  <View>
    <RivuzeSectionHeaderEmphasized title={props.title} />
    <View style={styles.content}>
      <VerticalSpacer height={rivuzeSpacing.medium} />
      <RivuzeText testID="description" style={styles.description}>
        {props.description}
      </RivuzeText>
      <VerticalSpacer height={rivuzeSpacing.medium} />
      <FruitsAndVeggies servings={props.weeklyMetrics} />
      <VerticalSpacer height={rivuzeSpacing.base} />
      <RivuzeText style={styles.footnote}>{props.footnote}</RivuzeText>
      <VerticalSpacer height={rivuzeSpacing.large} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  content: { paddingHorizontal: rivuzeSpacing.medium },
  description: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.coreDark },
  footnote: { ...rivuzeFontsV2.tiny, color: rivuzeColorsV2.core800 },
});
