import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Nutrient } from '#programs/base';
import { formatFigureShort, RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { RecipeMetrics } from './recipePage';

const NUM_SUPPORTED_NUTRIENTS = 4;

const MacronutrientDisplay = ({ macronutrient }: { macronutrient: Nutrient }) => {
  const { displayName, quantity, unit } = macronutrient;
  if (quantity === undefined) return null;
  return (
    <View testID="macronutrient-display" style={styles.nutrient}>
      <RivuzeNumberLockup
        size="medium"
        valueUnitPairs={[{ value: formatFigureShort(quantity, 1), unit }]}
      />
      <RivuzeText style={styles.name}>{displayName}</RivuzeText>
    </View>
  );
};

/** Shows the four most important figures. */
export function MacronutrientSummary({
  macronutrientList,
}: {
  macronutrientList: readonly Nutrient[];
}) {
  const { length } = macronutrientList;
  useEffect(() => {
    const count = (method: string, isSo: boolean) =>
      RecipeMetrics.recordCounter(method, 'Count', Number(isSo));
    count('MacronutrientCountExceedsLimit', length > NUM_SUPPORTED_NUTRIENTS);
    count('MacronutrientsMissingFromSummary', length < NUM_SUPPORTED_NUTRIENTS);
  });

  if (length < NUM_SUPPORTED_NUTRIENTS) return null;
  return (
    <View testID="macronutrient-summary" style={styles.summary}>
      {macronutrientList.slice(0, NUM_SUPPORTED_NUTRIENTS).map((macronutrient, index) => (
        <MacronutrientDisplay key={index} macronutrient={macronutrient} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { flexDirection: 'row', justifyContent: 'space-between' },
  nutrient: { flexShrink: 1 },
  name: { ...rivuzeFontsV2.unitMedium, color: rivuzeColorsV2.unitsLightBackground },
});
