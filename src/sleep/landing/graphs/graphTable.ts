// How each figure shows on its page.

import type { TimeWindow } from '#platform/relative-time';

import type { SleepDataPoint } from '../../data/summary';
import { sleepLocalization } from '../../strings';
import { sleepTemperatureDetailsExtractor, type SleepDetailBiometric } from '../figures';
import {
  bars,
  composeBiometricSchemaEntry,
  durations,
  entriesOf,
  HIGHEST,
  HUNDRED,
  inItsWeek,
  ofTheRoom,
  shares,
  stages,
  type Entries,
  type SleepGraphEntry,
} from './entries';
import { lightDisturbancesGraphSectionDay } from './sections/lightDisturbancesGraphSectionDay';
import { sessionGraphSection } from './sections/sessionGraphSection';
import { temperatureGraphSection } from './sections/temperatureGraphSection';

export const SCORE_BARS = bars('SleepScoreDataPoints', HUNDRED);

const TEMPERATURE = { valueSectionExtractor: sleepTemperatureDetailsExtractor };

/** Room temperatures aren't rounded: whole degrees would be too coarse. */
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
        recommendationText: sleepLocalization.getString(
          'biometric_lightDisturbances_recommendation',
        ),
      }),
      sessionGraphSection(bars('LightDisturbancesDataPoints')),
    ),
  ),
  roomHumidity: ofTheRoom(
    inItsWeek(bars('RoomHumidityDataPoints', { verticalAxisType: 'percentage', ...HUNDRED })),
  ),
  roomTemperature: ofTheRoom(inItsWeek(roomTemperatures, exactly)),
};

/** Sleep has no page for a year, so a year's lists read what a month's do. */
export function getBiometricDetailsGranularitySchema(
  biometric: SleepDetailBiometric,
  granularity: TimeWindow['granularity'],
): SleepGraphEntry {
  return sleepSchema[biometric][granularity === 'Y' ? 'M' : granularity];
}
