import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  logNutritionStandardizedEvent,
  offTrackMetaDataGuidanceImpressionEvent,
  onTrackMetaDataGuidanceImpressionEvent,
} from '#nutrition/base';
import type { MacronutrientRatio } from '#nutrition/client';
import { generateTestId } from '#nutrition/parts';
import { IconChartCoreDark, IconResultsCheckBrand500 } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import type { AnalyticsEvent } from '#platform/analytics';
import type { Icon } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/** In percentage points, to either side of a target. */
const TOLERANCE = 5;

const MACRONUTRIENTS = [
  { share: 'carbRatio', name: getString('carbohydrates_legend_key') },
  { share: 'proteinRatio', name: getString('protein_legend_key') },
  { share: 'fatRatio', name: getString('fats_legend_key') },
] as const;

interface GuidanceProps {
  icon: Icon;
  message: string;
  impression: AnalyticsEvent;
  testID: string;
}

function Guidance({ icon: Ico, message, impression, testID }: GuidanceProps) {
  useEffect(() => logNutritionStandardizedEvent(impression), [impression]);

  return (
    <View testID={testID} style={styles.row}>
      <Ico width={rivuzeSpacing.medium} height={rivuzeSpacing.medium} />
      <RivuzeText testID={generateTestId(testID, 'guidance-message')} style={styles.message}>
        {message}
      </RivuzeText>
    </View>
  );
}

/** "protein", "protein and fats", "carbohydrates, protein and fats" */
function joinNames(names: readonly string[]): string {
  const last = names.slice(-1);
  const others = names.slice(0, -1).join(', ');
  return [others, ...last]
    .filter(Boolean)
    .join(` ${getString('and_list_joiner')} `)
    .toLowerCase();
}

/** What there should be more of: what falls short, or else what has to make up for an excess. */
function recommend(actual: MacronutrientRatio, target: MacronutrientRatio): string[] {
  const excesses = MACRONUTRIENTS.map(({ share, name }) => ({
    name,
    excess: actual[share] - target[share],
  }));
  const short = excesses.filter(({ excess }) => excess < -TOLERANCE);
  const onTarget = excesses.filter(({ excess }) => Math.abs(excess) <= TOLERANCE);
  const isExceeded = short.length + onTarget.length < excesses.length;

  if (short.length > 0) return short.map(({ name }) => name);
  return isExceeded ? onTarget.map(({ name }) => name) : [];
}

interface MacroNutrientGuidanceProps {
  /** Both in percent. */
  actual: MacronutrientRatio;
  target: MacronutrientRatio;
  testID: string;
}

/** Whether the menu is on track, or what it needs more of. */
export function MacroNutrientGuidance({ actual, target, testID }: MacroNutrientGuidanceProps) {
  // Nothing is planned, or nobody knows what's in it.
  if (actual.carbRatio + actual.proteinRatio + actual.fatRatio <= 0) return null;

  const recommended = recommend(actual, target);
  if (recommended.length === 0) {
    return (
      <Guidance
        icon={IconResultsCheckBrand500}
        message={getString('menu_on_track')}
        impression={onTrackMetaDataGuidanceImpressionEvent}
        testID={generateTestId(testID, 'on-target')}
      />
    );
  }
  return (
    <Guidance
      icon={IconChartCoreDark}
      message={[
        getString('menu_off_track_prefix'),
        joinNames(recommended),
        getString('menu_off_track'),
      ].join(' ')}
      impression={offTrackMetaDataGuidanceImpressionEvent}
      testID={generateTestId(testID, 'off-target')}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    paddingVertical: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  message: { ...rivuzeFontsV2.small, flex: 1, color: rivuzeColorsV2.coreDark },
});
