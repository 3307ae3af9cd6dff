/*
 * Reads the summary of the chosen period through the same hook as other screens and prints it as
 * plain lines. The selected tab decides the period, the hook loads it, and `describeSummary` turns
 * the result into titled sections. The status lines come first and are there even without a
 * summary.
 */
import { DateTime } from 'luxon';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useActivitySummary, useIsCustomActivityWeeklyScoreGoalsEnabled } from '#activity/data';
import { createRelativeTime, printRelativeTime } from '#platform/relative-time';
import { describeError } from '#platform/utilities';
import { RivuzePaginationTabs } from '#ui/buttons';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { describeSummary } from './describeSummary';
import { Lines } from './Lines';

const PERIODS = [
  { title: 'Day', value: 'D' },
  { title: 'Week', value: 'W' },
  { title: 'Month', value: 'M' },
] as const;

/** Shows today, this week and this month as screens get them, with overrides. */
export default function ActivitySummaryDebugView() {
  const [index, setIndex] = useState(0);
  // The time is read once, when the view mounts. Renders therefore agree on the period, and a view
  // left open past midnight stays on the day it started with.
  const [now] = useState(() => DateTime.now());
  // Index 1 gives 'W', for example. The fallback covers an index without an entry.
  const period = createRelativeTime(now, PERIODS[index]?.value ?? 'D');
  const { summary, state, error, refresh } = useActivitySummary(period);
  const isGoalCustom = useIsCustomActivityWeeklyScoreGoalsEnabled();

  const status = [`Period: ${printRelativeTime(period)}`, `State: ${state}`];
  // An error doesn't replace the summary: figures kept from an earlier load are still listed below
  // it.
  if (error) status.push(describeError(error));

  return (
    <View style={styles.column}>
      <RivuzeText accessibilityRole="header" style={styles.title}>
        Activity summary
      </RivuzeText>
      <RivuzePaginationTabs options={PERIODS} selectedIndex={index} onTabSelect={setIndex} />
      <Lines lines={status} />
      {summary &&
        describeSummary(summary, isGoalCustom).map(({ title, lines }) => (
          <Lines key={title} title={title} lines={lines} />
        ))}
      <RivuzeLinkButton text="Load again" onPress={() => void refresh()} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: rivuzeSpacing.base },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
});
