/*
 * Draws a bar graph of made-up steps for last week, with their total above it. The fixed step
 * counts get dates from last week's time window, and `GRAPH` tells the graph code how to read
 * them.
 */
import { DateTime } from 'luxon';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { createBiometricGraphProps, type GraphDescription } from '#biometrics/graph-data';
import { BiometricGraph, BiometricValueSection } from '#biometrics/graphs';
import { createTimeWindow } from '#platform/relative-time';
import { createNumberLockupFormatPropsCount } from '#ui/numbers';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

interface Day {
  startTime: string;
  steps: number;
}

const STEPS = [8200, 11_400, 6100, 9300, 4800, 14_900, 7600];
/**
 * Adds up to 62,300. Without a start value `reduce` throws on an empty list, so `STEPS` needs at
 * least one entry.
 */
const TOTAL = STEPS.reduce((sum, steps) => sum + steps);

const GRAPH: GraphDescription<Day[], Day> = {
  graphType: 'bar',
  dataColor: rivuzeColorsV2.tropical400,
  monthBreakdown: 'D',
  // The sample already is the list of days, so it is passed on as it is.
  dataGetter: (days) => days,
  startTimeGetter: ({ startTime }) => startTime,
  yValueGetter: ({ steps }) => steps,
};

function createLastWeeksGraph() {
  const week = createTimeWindow('W', DateTime.now().minus({ weeks: 1 }));
  // The position in `STEPS` is the number of days after the week's start: 8200 falls on the first
  // day and 7600 six days later. `toISO` gives null for an invalid date, hence the empty string.
  const sample = STEPS.map((steps, days) => ({
    startTime: week.startTime.plus({ days }).toISO() ?? '',
    steps,
  }));
  return createBiometricGraphProps(week, GRAPH, sample, false, false);
}

export function StepsDemo() {
  // Created once, so later renders keep the same dates and graph.
  const [graph] = useState(createLastWeeksGraph);

  return (
    <ScrollView contentContainerStyle={styles.column}>
      <BiometricValueSection
        size="huge"
        aggregationType="Total"
        {...createNumberLockupFormatPropsCount(TOTAL)}
      />
      <BiometricGraph {...graph} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ column: { gap: rivuzeSpacing.medium } });
