// How each figure shows on its page.

import type { TimeWindow } from '#platform/relative-time';
import { subjectColors } from '#ui/tokens';

import type { SleepDataPoint, SleepGraphDataKey, SleepStage } from '../../data/summary';
import { sleepLocalization, type SleepStringKey } from '../../strings';
import {
  createDayValueExtractor,
  sleepScoreGraphVerticalAxisInterval,
  sleepTemperatureDetailsExtractor,
  type SleepDetailBiometric,
  type SleepValueSectionExtractor,
} from '../figures';
import type { WakeStagePage } from '../night';
import { customRecommendationText } from './sections/customRecommendationText';
import { graphDataPointsGetter } from './sections/graphDataPointsGetter';
import { hypnogramGraphSection } from './sections/hypnogramGraphSection';
import { lightDisturbancesGraphSectionDay } from './sections/lightDisturbancesGraphSectionDay';
import {
  AVERAGE_LINE,
  recommendedPercentRangeGraphSection,
} from './sections/recommendedPercentRangeGraphSection';
import { sessionGraphSection, type SessionGraph } from './sections/sessionGraphSection';
import { widenToWeek, type GraphSection, type SleepTimeGraph } from './sections/SleepGraph';
import { temperatureGraphSection } from './sections/temperatureGraphSection';

const { getString } = sleepLocalization;

/** A day that has `timeWindowGraphProps` is drawn from them, with the summary of its week. */
export interface SleepGraphEntry extends GraphSection {
  /** What follows the title and the figure, such as "avg". */
  aggregationLoc?: SleepStringKey;
  aggregationLocAccessibilityLabel?: SleepStringKey;
  /** Reads the figure in place of the usual rule. */
  valueSectionExtractor?: SleepValueSectionExtractor;
}

type Entries = Record<'D' | 'W' | 'M', SleepGraphEntry>;
type Figure = Omit<SleepGraphEntry, keyof GraphSection>;

/** Of a field that both have, the second counts. */
export function composeBiometricSchemaEntry<First extends object, Second extends object>(
  first: First,
  second: Second,
): Omit<First, keyof Second> & Second {
  return { ...first, ...second };
}

const AVERAGE: Figure = {
  aggregationLoc: 'sleep_aggregation_type_avg',
  aggregationLocAccessibilityLabel: 'sleep_aggregation_type_avg_accessibility_label',
};
const HIGHEST: Figure = {
  aggregationLoc: 'sleep_aggregation_type_highest',
  aggregationLocAccessibilityLabel: 'sleep_aggregation_type_highest',
};

/** A week and a month look alike. */
function entriesOf(day: SleepGraphEntry, severalNights: GraphSection, figure = AVERAGE): Entries {
  const entry = composeBiometricSchemaEntry(severalNights, figure);
  return { D: day, W: entry, M: entry };
}

function bars(key: SleepGraphDataKey, look: Partial<SessionGraph> = {}): SessionGraph {
  return {
    graphType: 'bar',
    dataColor: subjectColors.sleep,
    monthBreakdown: 'D',
    biometricTargetLine: AVERAGE_LINE,
    overrideTimeWindow: widenToWeek,
    dataGetter: graphDataPointsGetter(key),
    ...look,
  };
}

/** A figure that a single night has no graph of. */
const inItsWeek = (graph: SessionGraph, yValueGetter?: SleepTimeGraph['yValueGetter']) =>
  entriesOf(
    sessionGraphSection(graph, true, yValueGetter),
    sessionGraphSection(graph, false, yValueGetter),
  );

/** The axis of what counts to a hundred. */
const HUNDRED: Partial<SessionGraph> = {
  verticalAxisInterval: sleepScoreGraphVerticalAxisInterval,
  defaultAxisRange: { emptyVerticalAxisRange: [0, 100] },
};

function stages(
  highlighted: readonly SleepStage[],
  recommendation?: SleepStringKey,
  wakeStagePage?: WakeStagePage,
) {
  const recommendationText = recommendation && getString(recommendation);
  return hypnogramGraphSection({ recommendationText }, highlighted, wakeStagePage);
}

function durations(key: SleepGraphDataKey, recommendation?: SleepStringKey) {
  const customLegend = recommendation && customRecommendationText(getString(recommendation));
  return sessionGraphSection(bars(key, { verticalAxisType: 'time_milliseconds', customLegend }));
}

const shares = (...range: Parameters<typeof recommendedPercentRangeGraphSection>) =>
  sessionGraphSection(recommendedPercentRangeGraphSection(...range));

export const SCORE_BARS = bars('SleepScoreDataPoints', HUNDRED);

/** The room is known also of a night without stages, whose other figures can't be trusted. */
function ofTheRoom({ D, W, M }: Entries): Entries {
  const reading = { valueSectionExtractor: createDayValueExtractor() };
  return {
    D: composeBiometricSchemaEntry(D, reading),
    W: composeBiometricSchemaEntry(W, reading),
    M: composeBiometricSchemaEntry(M, reading),
  };
}

const TEMPERATURE = { valueSectionExtractor: sleepTemperatureDetailsExtractor };

/** Whole degrees would be too coarse. */
const exactly = ({ value }: SleepDataPoint) => value;
const roomTemperatures = bars('RoomTemperatureDataPoints', {
  graphType: 'line',
  anchorAtZero: false,
  defaultAxisRange: { emptyVerticalAxisRange: [60, 80] },
});

const sleepSchema: Record<SleepDetailBiometric, Entries> = {
  timeAsleep: entriesOf(
    stages(['REM', 'Light', 'Deep'], 'biometric_timeAsleep_recommendation'),
    durations('SleepDurationDataPoints', 'biometric_timeAsleep_recommendation'),
  ),
  timeInBed: entriesOf(stages([]), durations('InBedDurationDataPoints')),
  REM: entriesOf(
    stages(['REM'], 'biometric_REM_recommendation'),
    shares('REMSleepPercentageDataPoints', 20, 25, [0, 30]),
  ),
  lightSleep: entriesOf(
    stages(['Light'], 'biometric_lightSleep_recommendation'),
    shares('LightSleepPercentageDataPoints', 45, 55, [0, 60]),
  ),
  deepSleep: entriesOf(
    stages(['Deep'], 'biometric_deepSleep_recommendation'),
    shares('DeepSleepPercentageDataPoints', 15, 25, [0, 30]),
  ),
  timeToSleep: entriesOf(
    stages(['Wake'], 'biometric_timeToSleep_recommendation', 'TimeToSleep'),
    durations('SleepOnsetLatencyDataPoints', 'biometric_timeToSleep_recommendation'),
  ),
  timeAwake: entriesOf(
    stages(['Wake'], 'biometric_timeAwake_recommendation', 'TimeAwake'),
    durations('WakeAfterSleepOnsetDurationDataPoints', 'biometric_timeAwake_recommendation'),
  ),
  awakenings: entriesOf(
    stages(['Wake'], undefined, 'TimeAwake'),
    sessionGraphSection(bars('SleepAwakeningsDataPoints')),
  ),
  sleepEfficiency: inItsWeek(
    bars('SleepEfficiencyDataPoints', { verticalAxisType: 'percentage', ...HUNDRED }),
  ),
  score: inItsWeek(SCORE_BARS),
  skinTemperature: entriesOf(
    composeBiometricSchemaEntry(temperatureGraphSection(true), TEMPERATURE),
    temperatureGraphSection(),
    { ...HIGHEST, ...TEMPERATURE },
  ),
  ambientLightLevel: ofTheRoom(inItsWeek(bars('AmbientLightLevelDataPoints'))),
  lightDisturbances: ofTheRoom(
    entriesOf(
      lightDisturbancesGraphSectionDay({
        recommendationText: getString('biometric_lightDisturbances_recommendation'),
      }),
      sessionGraphSection(bars('LightDisturbancesDataPoints')),
    ),
  ),
  roomHumidity: ofTheRoom(
    inItsWeek(bars('RoomHumidityDataPoints', { verticalAxisType: 'percentage', ...HUNDRED })),
  ),
  roomTemperature: ofTheRoom(inItsWeek(roomTemperatures, exactly)),
};

/** A year is none of the periods that sleep shows: its lists read what a month's do. */
export function getBiometricDetailsGranularitySchema(
  biometric: SleepDetailBiometric,
  granularity: TimeWindow['granularity'],
): SleepGraphEntry {
  return sleepSchema[biometric][granularity === 'Y' ? 'M' : granularity];
}
