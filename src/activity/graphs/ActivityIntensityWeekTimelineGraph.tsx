import { StyleSheet } from 'react-native';

import { activityLocalization } from '#activity/strings';
import { createTimeWindow } from '#platform/relative-time';
import {
  ChartBars,
  chooseRoundInterval,
  getSpacedVerticalTickValuesForDataRange,
  renderTimeAxis,
  RivuzeChartFrame,
  stackBars,
  VerticalAxis,
} from '#ui/charts';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { ActivityIntensityGraphTitle } from './ActivityIntensityGraphTitle';
import { BAR_CORNER_RADIUS, INTENSITY_COLORS } from './levels';
import {
  AXIS_STEP,
  DAYS_OF_WEEK,
  sum,
  type WeekBarPoint,
  type WeekTimelineProps,
} from './weekTimelineProps';

const { getString } = activityLocalization;

const HEIGHT = 160;
const PADDING = { top: 8, left: 50, right: 24, bottom: 48 };
const ROOM_BESIDE_DAYS = [24, 30] as const;
const GRID = { strokeOpacity: 0.85 };

const BAR_LOOK = {
  barRatio: 0.55,
  outlineColor: rivuzeColorsV2.coreWhite,
  color: ({ intensity }: WeekBarPoint) => INTENSITY_COLORS[intensity],
  cornerRadius: ({ topRounded, bottomRounded }: WeekBarPoint) => ({
    top: topRounded ? BAR_CORNER_RADIUS : 0,
    bottom: bottomRounded ? BAR_CORNER_RADIUS : 0,
  }),
};

function describeDays({ high, medium, low, none, startTime }: WeekTimelineProps): string {
  const bars = [...high, ...medium, ...low, ...none];
  return DAYS_OF_WEEK.map((day) =>
    getString('activity_intensity_graph_bar_accessibility_label', {
      name: startTime.plus({ days: day - 1 }).toFormat('cccc'),
      count: sum(bars.filter(({ x }) => x === day).map(({ points }) => points)),
    }),
  ).join(', ');
}

interface GraphProps extends WeekTimelineProps {
  /** The graph's title. If it's empty, there is none, for pages that have their own. */
  title?: string;
}

export function ActivityIntensityWeekTimelineGraph({
  title = getString('activity_intensity_timeline_graph_week_title'),
  ...props
}: GraphProps) {
  const ticks = getSpacedVerticalTickValuesForDataRange(
    [props.axisMaxValue],
    chooseRoundInterval(props.axisMaxValue, AXIS_STEP),
  );

  const lowestBar = Math.min(0, ...props.none.map(({ y }) => y));

  const { startTime } = props;
  const endTime = startTime.plus({ weeks: 1 }).minus(1);
  const week = { ...createTimeWindow('W', startTime), startTime, endTime };

  return (
    <>
      <ActivityIntensityGraphTitle
        testID="activity_intensity_timeline_graph_week_title"
        title={title}
        style={styles.title}
      />
      <RivuzeChartFrame
        testID="activity_intensity_timeline_graph_week"
        height={HEIGHT}
        padding={PADDING}
        domainPadding={ROOM_BESIDE_DAYS}
        domain={{ x: [1, DAYS_OF_WEEK.length], y: [lowestBar, Math.max(...ticks)] }}
        accessibilityLabel={describeDays(props)}
      >
        <VerticalAxis tickValues={ticks} grid={GRID} noGridAt="none" />
        {renderTimeAxis(week)}
        {!props.deferDataPopulation && (
          <>
            <ChartBars {...BAR_LOOK} data={props.none} />
            <ChartBars
              {...BAR_LOOK}
              data={stackBars([props.low, props.medium, props.high]).flat()}
            />
          </>
        )}
      </RivuzeChartFrame>
    </>
  );
}

const styles = StyleSheet.create({ title: { marginHorizontal: rivuzeSpacing.outsideGutter } });
