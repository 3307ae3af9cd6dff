import type { DateTime } from 'luxon';
import { StyleSheet, View } from 'react-native';

import { getString } from '#fitness-plan/strings';
import {
  createRelativeTimeWeek,
  relativeTimeContainsNow,
  translateToDateTime,
} from '#platform/relative-time';
import { RivuzeSmallImageButton } from '#ui/buttons';
import { backArrow, forwardArrow } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getCurrentWeekNumber, getWeekRangeFromRelativeTimeWeek, type Week } from '../data/weeks';

interface PlanWeekPickerProps {
  /** When the plan began. */
  startTime: DateTime;
  currentRelativeTime: Week;
  setCurrentRelativeTime: (week: Week) => void;
}

/** From the plan's first week to the present one. */
export function FitnessActivityGraphPlanWeekPicker(props: PlanWeekPickerProps) {
  const { startTime, currentRelativeTime: week, setCurrentRelativeTime } = props;
  const number = getCurrentWeekNumber(createRelativeTimeWeek(startTime), week);
  const title = getString('week_n', { WEEK_NUM: number });

  const move = (weeks: number) => () =>
    setCurrentRelativeTime(createRelativeTimeWeek(translateToDateTime(week).plus({ weeks })));

  return (
    <View style={styles.row}>
      <RivuzeSmallImageButton
        testID="fitness-activity-graph-plan-week-picker-back-button"
        accessibilityLabel={getString('fitness_activity_graph_previous_week')}
        imageSource={backArrow}
        disabled={number <= 1}
        onPress={move(-1)}
      />
      <RivuzeText
        aria-live="polite"
        aria-label={`${title}, ${getWeekRangeFromRelativeTimeWeek(week, { accessible: true })}`}
        numberOfLines={1}
        style={styles.title}
      >
        {`${title} / ${getWeekRangeFromRelativeTimeWeek(week)}`}
      </RivuzeText>
      <RivuzeSmallImageButton
        testID="fitness-activity-graph-plan-week-picker-forward-button"
        accessibilityLabel={getString('fitness_activity_graph_next_week')}
        imageSource={forwardArrow}
        disabled={relativeTimeContainsNow(week)}
        onPress={move(1)}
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
