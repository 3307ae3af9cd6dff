/*
 * Draws one month as a title row and a grid of weeks, using the counts in its layout. It decides
 * which cell holds which day, and `drawDay` supplies what the cell shows. The title row also has a
 * spinner while the month loads, or a text that retries after a failure.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { translateToDateTime } from '#platform/relative-time';
import { range } from '#platform/utilities';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { DAYS_IN_WEEK, type MonthLayout, TITLE_HEIGHT, WEEK_HEIGHT } from './layOutMonths';

interface MonthProps {
  layout: MonthLayout;
  /**
   * Undefined when there is nothing to report, which covers both a loaded month and one that
   * hasn't been requested.
   */
  status?: 'loading' | 'failed';
  onRetry: () => void;
  drawDay: (day: number) => ReactNode;
}

/** A month of the calendar. Its days can be selected even while their markings are missing. */
export function Month({ layout, status, onRetry, drawDay }: MonthProps) {
  const { blanks, days, weeks } = layout;
  const title = translateToDateTime(layout.month).toFormat('LLLL yyyy');

  return (
    <View style={styles.month}>
      <View style={styles.header}>
        <RivuzeText role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </RivuzeText>
        {status === 'loading' && <RivuzeActivityIndicator size={rivuzeSpacing.base} />}
        {status === 'failed' && (
          <RivuzeText
            aria-label={getString('month_failed_spoken', { month: title })}
            numberOfLines={2}
            onPress={onRetry}
            style={styles.retry}
          >
            {getString('month_failed')}
          </RivuzeText>
        )}
      </View>
      {range(0, weeks).map((week) => (
        <View key={week} style={styles.week}>
          {range(0, DAYS_IN_WEEK).map((weekday) => {
            // Counts from 1 after the leading blanks. With 2 blanks and 31 days, the first cell
            // gives 0 + 0 - 2 + 1 = -1 and stays empty, and the third gives 1. In the fifth week,
            // weekday 4 gives 28 + 4 - 2 + 1 = 31, and the two cells after it are empty again.
            const day = week * DAYS_IN_WEEK + weekday - blanks + 1;
            return (
              <View key={weekday} style={styles.cell}>
                {day >= 1 && day <= days && drawDay(day)}
              </View>
            );
          })}
        </View>
      ))}
    </View>
  );
}

/**
 * The title and week heights come from layOutMonths because MonthList takes month heights from the
 * layout instead of measuring them. Vertical padding or margins on `month` would put the scroll
 * offsets out of step.
 */
const styles = StyleSheet.create({
  month: { paddingHorizontal: rivuzeSpacing.base },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: rivuzeSpacing.small,
    height: TITLE_HEIGHT,
    paddingTop: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.small,
  },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  retry: {
    ...rivuzeFontsV2.small,
    flexShrink: 1,
    paddingVertical: rivuzeSpacing.tiny,
    color: rivuzeColorsV2.error,
    textAlign: 'right',
    textDecorationLine: 'underline',
  },
  week: { flexDirection: 'row', height: WEEK_HEIGHT },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
