import TrendingDown from 'lucide-react-native/icons/trending-down';
import TrendingUp from 'lucide-react-native/icons/trending-up';
import { StyleSheet, View } from 'react-native';

import { liveWorkoutLocalization } from '#live-workout/strings';
import type { WorkoutsAIMovementsTrend } from '#platform/health-data';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { wrapSvgWithColor, type Icon } from '#ui/icons';
import { RivuzeNumberLockup, type NumberLockupFormatProps } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing, subjectColors } from '#ui/tokens';

const { getString } = liveWorkoutLocalization;

const ICONS: Partial<Record<WorkoutsAIMovementsTrend, Icon>> = {
  Improvement: wrapSvgWithColor(TrendingUp, subjectColors.activity),
  Deterioration: wrapSvgWithColor(TrendingDown, subjectColors.activity),
};

interface TitleProps {
  checkInGraphType: 'TotalRepsBarChart' | 'GoodFormBarChart';
  /** The difference from the last check-in. Only given if there was one, and it was different. */
  lockupProps?: NumberLockupFormatProps;
  weekOverweekTrend?: WorkoutsAIMovementsTrend;
  previousCheckInDate?: string;
}

export function PostWorkoutSummaryCheckInTrendBarGraphTitle(props: TitleProps) {
  const { checkInGraphType, lockupProps, weekOverweekTrend, previousCheckInDate } = props;
  const TrendIcon = weekOverweekTrend && ICONS[weekOverweekTrend];
  const subtitle = checkInGraphType === 'TotalRepsBarChart' ? 'total_reps' : 'good_form';

  return (
    <>
      <RivuzeSectionHeaderEmphasized
        title={getString('post_workout_summary_check_in_trend_graph_title')}
      />
      <View style={styles.row}>
        <RivuzeText style={styles.subtitle}>
          {getString(`post_workout_summary_check_in_trend_graph_${subtitle}_subtitle`)}
        </RivuzeText>
        {TrendIcon && lockupProps && previousCheckInDate && (
          <View accessible style={styles.trend}>
            <RivuzeText style={styles.since}>
              {`${getString('post_workout_summary_check_in_trend_graph_since_str')} ${previousCheckInDate}`}
            </RivuzeText>
            <View style={styles.difference}>
              <TrendIcon width={rivuzeSpacing.base} />
              <RivuzeNumberLockup
                size="large"
                linesOfText={1}
                valueTextStyle={rivuzeFontsV2.h5}
                {...lockupProps}
              />
            </View>
          </View>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  subtitle: { ...rivuzeFontsV2.base, flex: 1, color: rivuzeColorsV2.core800 },
  trend: { alignItems: 'flex-end' },
  since: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core700 },
  difference: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.tiny },
});
