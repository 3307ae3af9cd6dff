/*
 * Draws the biometric graphs with made-up readings, in the states a graph can meet: several
 * periods, loading, empty, a single reading and a gap. A Description tells how readings become
 * points, and EveryState reads figures for each window and passes both to Graph, which turns them
 * into props for BiometricGraph. Workout and NightEditor go round that path, as one builds its
 * chart from the lower-level parts and the other keeps the interval the user drags. The time
 * windows and the night are made once when the module loads, and the examples share them.
 */
import { DateTime } from 'luxon';
import { useState } from 'react';

import {
  createBiometricGraphProps,
  type GraphDescription,
  normalizeBiometricLineGraphData,
} from '#biometrics/graph-data';
import {
  BiometricGenericBarGraph,
  BiometricGraph,
  BiometricValueSection,
  calculateEditableHypnogramWidth,
  type GrabberInterval,
  renderBiometricLine,
  renderHighlightPoint,
  RivuzeEditableHypnogramClass,
  RivuzeGenericBarGraph,
} from '#biometrics/graphs';
import { createTimeWindow, type TimeWindow } from '#platform/relative-time';
import { range } from '#platform/utilities';
import { useSafeWindowDimensions } from '#ui/base';
import {
  createCustomTimeSpanAxisWithInfo,
  createVerticalAxisWithInfo,
  RivuzeChartFrame,
} from '#ui/charts';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2 as colors, rivuzeSpacing } from '#ui/tokens';

import {
  heartRatesIn,
  nightOf,
  type Reading,
  STAGES,
  stepsIn,
  temperaturesIn,
} from '../graphFigures';
import { OpenPage } from '../pages/OpenPage';
import { STEPS_GRAPH, StepsDetailPage } from '../pages/StepsDetailPage';
import { Example, Section } from '../parts';

/**
 * The data handed to a graph is a plain array of readings, and a single reading is what the
 * getters receive.
 */
type Description = GraphDescription<Reading[], Reading>;

/**
 * Read once, so that all windows are counted back from the same instant. They don't move on while
 * the gallery stays open.
 */
const now = DateTime.now();
const day = createTimeWindow('D', now.minus({ days: 1 }));
const week = createTimeWindow('W', now.minus({ weeks: 1 }));
/**
 * The keys serve as labels and as React keys in EveryState, and their order is the order on
 * screen.
 */
const PERIODS = {
  'A day': day,
  'A week': week,
  'A month': createTimeWindow('M', now.minus({ months: 1 })),
  'A year': createTimeWindow('Y', now.minus({ years: 1 })),
};
/**
 * The editor and the hypnogram examples share this one object, so code that cuts pieces out of it
 * must work on a copy.
 */
const night = nightOf(day);

/**
 * The base of the descriptions below, and also spread into the call in Workout. The literal needs
 * "as const" because this object has no type annotation, and 'D' would otherwise widen to string.
 */
const source = {
  monthBreakdown: 'D' as const,
  dataGetter: (readings: Reading[]) => readings,
  startTimeGetter: ({ startTime }: Reading) => startTime,
  yValueGetter: ({ value }: Reading) => value,
};

/**
 * Checked with "satisfies" rather than annotated, so that it keeps its own narrower type, with
 * graphType as 'line', for HIGHEST and TWO_COLORS to spread.
 */
const HEART_RATE = {
  ...source,
  graphType: 'line',
  dataColor: colors.tropical400,
  dayBreakdown: '5m',
  anchorAtZero: false,
} satisfies Description;

const TEMPERATURE: Description = {
  ...source,
  graphType: 'temperature',
  dataColor: colors.space300,
  // Only the point at x 3 gets its own colour. The getter returns undefined for the others, which
  // have dataColor to go by.
  pointDataColor: ({ x }) => (x === 3 ? colors.space500 : undefined),
};

const DEEP_SLEEP: Description = {
  ...source,
  graphType: 'bar',
  title: 'Share of deep sleep',
  dataColor: colors.space500,
  // Makes step counts pass for percentages: 8500 steps become 17, right on the target line, and
  // the range of 13 to 23 stands for 6500 to 11500 steps. It must come after the spread, or the
  // getter in source would win.
  yValueGetter: ({ value }) => value / 500,
  verticalAxisType: 'percentage',
  verticalAxisInterval: 5,
  highlightRanges: [
    {
      min: 13,
      max: 23,
      color: colors.brand400,
      opacity: 0.3,
      highlightZone: 'dashed',
      name: 'Recommended: 13-23%',
    },
  ],
  targetLine: { value: 17, gridStyle: 'dashed-line', format: () => 'Avg' },
};

const HIGHEST: Description = {
  ...HEART_RATE,
  additionalSetting: ['SmoothLine', 'InsertMaxInTheLine', 'ShowHighlightPointLabel'],
  // Sorts a copy from high to low, so the caller's readings keep their order in time. Of equal
  // values the earlier one in the array wins, and an empty array gives undefined.
  highlightPointGetter: (readings) => readings.toSorted((a, b) => b.value - a.value)[0],
};

const TWO_COLORS: Description = {
  ...HEART_RATE,
  additionalSetting: ['RenderBaseLine'],
  multipleColorStops: [
    { stopPercentage: 0, color: colors.space400, stopOpacity: 100 },
    { stopPercentage: 29, color: colors.tropical400, stopOpacity: 100 },
  ],
};

interface GraphProps {
  label: string;
  of: Description;
  /**
   * The last week when left out, which suits the examples made from the week's readings.
   */
  window?: TimeWindow;
  readings: Reading[];
  isLoading?: boolean;
}

/**
 * Builds the props anew on each render from the window, the description and the readings. The
 * readings should come from the same window that is passed here, as nothing in this function
 * matches the two.
 */
function Graph({ label, of, window = week, readings, isLoading = false }: GraphProps) {
  return (
    <Example label={label} fullWidth>
      <BiometricGraph
        {...createBiometricGraphProps(window, of, readings, isLoading, false, [72])}
      />
    </Example>
  );
}

/**
 * Calls read once for each period and again for the special cases. Those cut copies with slice and
 * toSpliced: "One reading" keeps just the third, and "A gap" drops the fourth and fifth, so seven
 * daily readings would leave 1, 2, 3, 6 and 7. With fewer than three readings the single one would
 * be missing.
 */
function EveryState({ of, read }: { of: Description; read: (window: TimeWindow) => Reading[] }) {
  return (
    <>
      {Object.entries(PERIODS).map(([label, window]) => (
        <Graph key={label} label={label} of={of} window={window} readings={read(window)} />
      ))}
      <Graph label="Loading" of={of} readings={read(week)} isLoading />
      <Graph label="Empty" of={of} window={day} readings={[]} />
      <Graph label="One reading" of={of} readings={read(week).slice(2, 3)} />
      <Graph label="A gap" of={of} readings={read(week).toSpliced(3, 2)} />
    </>
  );
}

/**
 * Normalizes the readings first, then draws axes, line segments and the highest point from that
 * one result, so that they share a domain.
 */
function Workout() {
  const { width } = useSafeWindowDimensions();
  // A step is 30 seconds, so step 90 lies 45 minutes after the start of the day. The fallback is
  // there for the type, since toISO can return null for an invalid date.
  const at = (step: number) => day.startTime.plus({ seconds: 30 * step }).toISO() ?? '';
  // The pause comes from leaving out the steps between 40 and 48, which is minute 20 to minute 24.
  // The values swing around 125 by at most 34, so they stay from 91 to 159 and fit the vertical
  // axis of 80 to 160; step 0 gives 125 - 30 + 0 = 95.
  const line = normalizeBiometricLineGraphData({
    ...source,
    data: [...range(0, 40), ...range(48, 90)].map((step) => ({
      startTime: at(step),
      value: Math.round(125 - 30 * Math.cos(step / 7) + 4 * Math.sin(step)),
    })),
    granularitySettings: {
      granularitySettingType: 'customSpan30SecondGrain',
      startTime: at(0),
      endTime: at(90),
    },
  });
  // The segments are joined because the peak may lie on either side of the pause. Sorting in place
  // is harmless here, as flatMap has made a new array and the segments drawn below keep their
  // order.
  const [highest] = line.lineSegments
    .flatMap(({ dataPoints }) => dataPoints)
    .sort((a, b) => b.y - a.y);
  // The axis takes its end from the normalized domain, so its labels agree with the line.
  const oneSecond = [0, line.domain.xAxis.upper];

  return (
    <RivuzeChartFrame height={220} padding={{ top: 32, right: 32, bottom: 50, left: 44 }}>
      {createCustomTimeSpanAxisWithInfo({ type: 'oneSecond', oneSecond }, true).axis}
      {createVerticalAxisWithInfo([80, 120, 160]).axisComponent}
      {line.lineSegments.map((segment) =>
        renderBiometricLine({ ...segment, color: colors.tropical400 }, ['SmoothLine']),
      )}
      {renderHighlightPoint(width, highest, ['ShowHighlightPointLabel'], line)}
    </RivuzeChartFrame>
  );
}

function NightEditor() {
  // Leaves the small spacing free on both sides. The width worked out from it goes to the
  // hypnogram and its swim lanes alike, and the two must stay equal to line up.
  const available = useSafeWindowDimensions().width - 2 * rivuzeSpacing.small;
  const width = calculateEditableHypnogramWidth(available);
  // Undefined until the editor first reports a change, which is when the text below switches from
  // "Not changed yet" to the two times.
  const [chosen, setChosen] = useState<GrabberInterval>();

  return (
    <>
      <Example fullWidth>
        <RivuzeEditableHypnogramClass
          hypnogramWidth={width}
          swimLaneWidth={width}
          stages={STAGES}
          data={night}
          onGrabberIntervalChanged={setChosen}
        />
      </Example>
      <RivuzeText>
        {chosen
          ? `From ${chosen.startTime.toFormat('t')} to ${chosen.endTime.toFormat('t')}`
          : 'Not changed yet'}
      </RivuzeText>
    </>
  );
}

export default function Graphs() {
  const intervals = night.intervals ?? [];
  // Each entry becomes one hypnogram, with its key as label. The single reading is the second
  // interval, and the gap drops the eighth to the eleventh; slice and toSpliced leave the shared
  // night whole for the editor above.
  const nights = {
    'A night': night,
    'Loading, or empty': null,
    'One reading': { intervals: intervals.slice(1, 2) },
    'A gap': { intervals: intervals.toSpliced(7, 4) },
  };

  // The bars in the last section number their x from 1, since map counts from 0 and the domains
  // start at 1. In the named example 104 stands at x 1 in its own colour and below the target of
  // 150, while 172 stands at x 2 in dataColor and above it; a further bar would need a higher
  // upper bound and another label.
  return (
    <>
      <Section title="Editing a night" note="Drag the grabbers, or move them with the arrow keys.">
        <NightEditor />
      </Section>
      <Section title="Detail page">
        <OpenPage title="Steps" page={StepsDetailPage} />
        <Example label="A value with all that it can have" fullWidth>
          <BiometricValueSection
            size="huge"
            tagText="Deep sleep"
            valueUnitPairs={[
              { value: '1', unit: 'h' },
              { value: '32', unit: 'm' },
            ]}
            parenthesLockupProps={{ valueUnitPairs: [{ value: '21', unit: '%' }] }}
            aggregationType="Avg"
          />
        </Example>
      </Section>
      <Section title="Bars">
        <EveryState of={STEPS_GRAPH} read={stepsIn} />
      </Section>
      <Section title="Line">
        <EveryState of={HEART_RATE} read={heartRatesIn} />
      </Section>
      <Section title="Temperature">
        <EveryState of={TEMPERATURE} read={temperaturesIn} />
      </Section>
      <Section title="Hypnogram" note="It shows one night. Longer periods of sleep are bars.">
        {Object.entries(nights).map(([label, data]) => (
          <Example key={label} label={label} fullWidth>
            <BiometricGraph graphType="hypnogram" stages={STAGES} data={data} />
          </Example>
        ))}
      </Section>
      <Section title="Marks">
        <Graph label="A range and an average" of={DEEP_SLEEP} readings={stepsIn(week)} />
        <Graph label="The highest" of={HIGHEST} window={day} readings={heartRatesIn(day)} />
        <Graph
          label="Colours, a baseline"
          of={TWO_COLORS}
          window={day}
          readings={heartRatesIn(day)}
        />
        <Example label="A workout with a pause" fullWidth>
          <Workout />
        </Example>
      </Section>
      <Section title="A few bars">
        <Example label="Numbered" fullWidth>
          <BiometricGenericBarGraph
            data={[62, 71, 68, 84].map((y, index) => ({ x: index + 1, y }))}
            dataColor={colors.alpine500}
            cornerRadius={4}
            graphDomain={{ xAxis: { lower: 1, upper: 4, interval: 1 } }}
            barLabelFormatter={({ y }) => String(y)}
          />
        </Example>
        <Example label="Named, with a target" fullWidth>
          <RivuzeGenericBarGraph
            data={[104, 172].map((y, index) => ({ x: index + 1, y }))}
            dataColor={colors.tropical400}
            pointDataColor={({ x }) => (x === 1 ? colors.core500 : undefined)}
            xAxisLabels={['Week before', 'Last week']}
            graphDomain={{
              xAxis: { lower: 1, upper: 2, interval: 1 },
              yAxis: { lower: 0, upper: 200, interval: 100 },
            }}
            targetLine={{ value: 150, color: colors.brand650 }}
            barLabelFormatter={({ y }) => `${y} pts`}
            cornerRadius={4}
            barRatio={1.3}
            domainPadding={100}
            additionalTopPadding={15}
            baseHorizontalMargin={rivuzeSpacing.medium}
          />
        </Example>
      </Section>
    </>
  );
}
