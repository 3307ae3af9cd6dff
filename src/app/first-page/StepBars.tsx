import { Info } from 'luxon';
import { StyleSheet, Text, View } from 'react-native';

import type { WeekOfSteps } from './fetchWeekOfSteps';
import { colors, spacing, textStyles } from './look';
import { strings } from './strings';

/**
 * Luxon begins with Monday, so an index here is also the weekday's key in stepsByWeekday.
 */
const WEEKDAYS = Info.weekdays('long', { locale: 'en-US' });
const TALLEST_BAR = 200;

export function StepBars({ stepsByWeekday }: Pick<WeekOfSteps, 'stepsByWeekday'>) {
  // The 1 keeps the division below from being 0 / 0 when no day has steps. With a best day of
  // 10,000, a day of 5,000 gets a bar of 100.
  const most = Math.max(1, ...stepsByWeekday.values());
  return (
    <View style={styles.week}>
      {WEEKDAYS.map((weekday, index) => {
        // A day without a record and a day of 0 steps both get a flat bar, but the first reads
        // "--" and the second "0.0k".
        const steps = stepsByWeekday.get(index);
        const spoken = steps === undefined ? strings.no_data : strings.steps(steps);
        return (
          <View
            key={weekday}
            accessible
            role="img"
            aria-label={`${weekday}: ${spoken}`}
            style={styles.day}
          >
            <View style={styles.column}>
              <Text style={textStyles.graph}>
                {steps === undefined ? '--' : `${(steps / 1000).toFixed(1)}k`}
              </Text>
              <View style={[styles.bar, { height: ((steps ?? 0) / most) * TALLEST_BAR }]} />
            </View>
            <Text style={textStyles.graph}>{weekday.charAt(0)}</Text>
          </View>
        );
      })}
    </View>
  );
}

/**
 * Uses the same columns as the real bars, so their height doesn't jump when the steps arrive.
 */
export function StepBarsSkeleton() {
  return (
    <View style={styles.week}>
      {WEEKDAYS.map((weekday) => (
        <View key={weekday} style={styles.day}>
          <View style={styles.column}>
            <View style={[styles.bar, styles.skeletonBar]} />
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  week: { flexDirection: 'row', marginTop: spacing.medium },
  day: { flex: 1, alignItems: 'center', gap: spacing.small },
  column: {
    alignSelf: 'stretch',
    height: TALLEST_BAR + spacing.medium,
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: spacing.small,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  bar: { width: spacing.medium, borderRadius: 2, backgroundColor: colors.activity },
  skeletonBar: { height: TALLEST_BAR / 2, backgroundColor: colors.resting },
});
