import {
  createTimeWindow,
  RivuzeTimeGranularityToDurationUnit,
  type TimeWindow,
} from '#platform/relative-time';

/** The window that many periods later, in the same zone. */
export function shiftTimeWindow(timeWindow: TimeWindow, periods: number): TimeWindow {
  const { granularity, startTime } = timeWindow;
  return createTimeWindow({
    granularity,
    referenceTime: startTime.plus({ [RivuzeTimeGranularityToDurationUnit[granularity]]: periods }),
    timeZone: startTime.zone.name,
  });
}
