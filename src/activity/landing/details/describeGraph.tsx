/*
 * Chooses how a figure is drawn for a day, a week or a month, and returns a description that the
 * graph layout can render. Figures with an intensity level become bars of time, heart rates become
 * lines, and the rest become bars of amounts, except that points outside a month use a graph of
 * their own. The descriptions hold functions that read the summary later, so nothing here needs
 * loaded data.
 */
import type { ActivityBiometricName } from '#activity/data';
import { INTENSITY_COLORS, SummaryIntensityGraph } from '#activity/graphs';
import { activityLocalization } from '#activity/strings';
import type { GraphDescription } from '#biometrics/graph-data';
import type { RivuzeTimeGranularity } from '#platform/relative-time';
import { ONE_MINUTE_MS } from '#platform/utilities';
import { subjectColors } from '#ui/tokens';

import { getAggregationType } from '../aggregation';
import { BIOMETRICS } from '../biometrics';
import {
  quantityGraphDataGetter,
  quantityGraphDataGetterForDay,
  quantityGraphSection,
  quantityMaxDataGetterForDay,
  type QuantityPoint,
  type Summary,
} from './graphData';

type Graph = GraphDescription<Summary, QuantityPoint>;

const AXIS_STEPS = { Steps: 100, Calories: 50, ActivityScore: 10 };
const HEART_RATE_STEP = 10;
/**
 * Five minutes in milliseconds, 300,000, as the axis for time counts in milliseconds.
 */
const TIME_STEP = 5 * ONE_MINUTE_MS;

/** The graph of the points by intensity. Only months have a series of total points. */
const POINTS_BY_INTENSITY: Graph = {
  graphType: 'custom',
  renderGraph: (summary, timeWindow) =>
    summary && <SummaryIntensityGraph summary={summary} timeWindow={timeWindow} />,
};

/**
 * The heart rates by the hour. These are averages, so the hour with the peak shows the peak
 * instead.
 */
function heartRatesWithPeak(summary: Summary) {
  // The peak and the hours pass through the same time conversion, so their start times can be
  // compared as strings. If there is no peak, no hour matches and the averages stay as they are.
  const peak = quantityMaxDataGetterForDay('MaxHeartRate')(summary);
  return quantityGraphDataGetterForDay('MaxHeartRate')(summary)?.map((hour) =>
    hour.startTime === peak?.startTime ? peak : hour,
  );
}

export function describeGraph(
  name: ActivityBiometricName,
  granularity: RivuzeTimeGranularity,
): Graph {
  const biometric = BIOMETRICS[name];
  const isDay = granularity === 'D';
  // A day's points need their clock times converted; those of longer periods are used as they
  // come.
  const getter = isDay ? quantityGraphDataGetterForDay : quantityGraphDataGetter;
  // Defaults for the sections below. They are spread first, so a later `dataColor` or `dataGetter`
  // replaces the one from here.
  const common = {
    dataColor: subjectColors.activity,
    dataGetter: getter(biometric.level ? biometric.level : biometric.key),
    monthBreakdown: getAggregationType('M', name) === 'WeekAverage' ? 'W' : 'D',
  } as const;

  // Has to come first: once the figures with a level have returned, the type leaves only those
  // with a `key`.
  if (biometric.level) {
    return quantityGraphSection({
      ...common,
      graphType: 'bar',
      dataColor: INTENSITY_COLORS[biometric.level],
      verticalAxisType: 'time_milliseconds',
      verticalAxisInterval: TIME_STEP,
    }).graphProps;
  }

  const { key } = biometric;
  if (key === 'MaxHeartRate' || key === 'RestingHeartRate') {
    // The line doesn't start at zero, which leaves more of the height for the differences between
    // heart rates. A day adds a title and the base line, and only the maximum swaps in the getter
    // that shows the peak.
    return quantityGraphSection({
      ...common,
      graphType: 'line',
      anchorAtZero: false,
      verticalAxisInterval: HEART_RATE_STEP,
      ...(isDay && {
        title: activityLocalization.getString('biometric_heart_rate_day_graph_title'),
        additionalSetting: ['RenderBaseLine'],
        ...(key === 'MaxHeartRate' && { dataGetter: heartRatesWithPeak }),
      }),
    }).graphProps;
  }

  // In a month the points go on to the bars below, with an axis step of 10.
  if (key === 'ActivityScore' && granularity !== 'M') return POINTS_BY_INTENSITY;
  return quantityGraphSection({
    ...common,
    graphType: 'bar',
    verticalAxisInterval: AXIS_STEPS[key],
  }).graphProps;
}
