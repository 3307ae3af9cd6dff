import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  logNutritionStandardizedEvent,
  offTrackMetaDataGuidanceImpressionEvent,
  onTrackMetaDataGuidanceImpressionEvent,
} from '#nutrition/base';
import { generateTestId } from '#nutrition/parts';
import { IconChartCoreDark, IconResultsCheckBrand500 } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import type { AnalyticsEvent } from '#platform/analytics';
import type { Icon } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface GuidanceProps {
  icon: Icon;
  message: string;
  /** The event that is logged once, when the message appears. */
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

export const OnTrackGuidance = ({ testID }: { testID: string }) => (
  <Guidance
    icon={IconResultsCheckBrand500}
    message={getString('menu_on_track')}
    impression={onTrackMetaDataGuidanceImpressionEvent}
    testID={testID}
  />
);

/** Joins names: "protein", "protein and fats", "carbohydrates, protein and fats". */
function joinNames(names: readonly string[]): string {
  const groups = [names.slice(0, -1).join(', '), ...names.slice(-1)].filter(Boolean);
  return groups.join(` ${getString('and_list_joiner')} `).toLowerCase();
}

interface OffTrackGuidanceProps {
  /** The names of the recommended macronutrients. There is at least one. */
  addMoreRecommendations: readonly string[];
  testID: string;
}

export const OffTrackGuidance = ({ addMoreRecommendations, testID }: OffTrackGuidanceProps) => (
  <Guidance
    icon={IconChartCoreDark}
    message={[
      getString('menu_off_track_prefix'),
      joinNames(addMoreRecommendations),
      getString('menu_off_track'),
    ].join(' ')}
    impression={offTrackMetaDataGuidanceImpressionEvent}
    testID={testID}
  />
);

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
