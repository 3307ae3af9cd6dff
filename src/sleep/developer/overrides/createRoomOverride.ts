import { DateTime } from 'luxon';

import { createRelativeDateTimeString, createTimeWindow } from '#platform/relative-time';
import { range } from '#platform/utilities';

import type {
  DebugEnvironmentOverrideState,
  SleepDataPoint,
  TimeInterval,
} from '../../data/summary';

const DAYS_IN_WEEK = 7;

/** Made-up readings of a bedroom, for this week and today. */
export function createRoomOverride(): DebugEnvironmentOverrideState {
  const week = createTimeWindow('W');
  const today = DateTime.utc().startOf('day');

  const risingBy = (slope: number, offset: number): SleepDataPoint[] =>
    range(0, DAYS_IN_WEEK).map((index) => ({
      startTime: createRelativeDateTimeString(week.startTime.plus({ days: index }), 'D'),
      value: slope * index + offset,
    }));
  const lightAt = (hour: number, minutes: number): TimeInterval => {
    const start = today.set({ hour });
    return { startTime: start.toISO(), endTime: start.plus({ minutes }).toISO() };
  };

  return {
    type: 'override',
    AmbientLightLevel: 123,
    LightDisturbances: 456,
    RoomHumidity: 789,
    RoomTemperature: null,
    sleepEnvironmentalArchitecture: {
      LightDisturbanceIntervals: {
        featureStatus: 'Available',
        value: { intervals: [lightAt(9, 60), lightAt(11, 10), lightAt(12, 30)] },
      },
    },
    AmbientLightLevelDataPoints: risingBy(10, 0),
    LightDisturbancesDataPoints: risingBy(1, 0),
    RoomHumidityDataPoints: risingBy(8, 30),
    RoomTemperatureDataPoints: risingBy(12, 40),
  };
}
