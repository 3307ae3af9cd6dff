import type { DateTime } from 'luxon';
import { StyleSheet, View } from 'react-native';

import { getString } from '#fitness-plan/strings';
import { RivuzeSmallImageButton } from '#ui/buttons';
import { backArrow, forwardArrow } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getWeekRange } from '../data/weeks';

interface PlanWeekPickerProps {
  week: number;
  lastWeek: number;
  /** The first day of the week that shows. */
  firstDay: DateTime;
  onChange: (week: number) => void;
}

/** Lets people choose a week, from the plan's first one to the present one. */
export function FitnessActivityGraphPlanWeekPicker(props: PlanWeekPickerProps) {
  const { week, lastWeek, firstDay, onChange } = props;
  const title = getString('week_n', { WEEK_NUM: week });

  return (
    <View style={styles.row}>
      <RivuzeSmallImageButton
        testID="fitness-activity-graph-plan-week-picker-back-button"
        accessibilityLabel={getString('fitness_activity_graph_previous_week')}
        imageSource={backArrow}
        disabled={week <= 1}
        onPress={() => onChange(week - 1)}
      />
      <RivuzeText
        aria-live="polite"
        aria-label={`${title}, ${getWeekRange(firstDay, { accessible: true })}`}
        numberOfLines={1}
        style={styles.title}
      >
        {`${title} / ${getWeekRange(firstDay)}`}
      </RivuzeText>
      <RivuzeSmallImageButton
        testID="fitness-activity-graph-plan-week-picker-forward-button"
        accessibilityLabel={getString('fitness_activity_graph_next_week')}
        imageSource={forwardArrow}
        disabled={week >= lastWeek}
        onPress={() => onChange(week + 1)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: rivuzeSpacing.base,
  },
  title: { ...rivuzeFontsV2.capsTiny, color: rivuzeColorsV2.baseText },
});
