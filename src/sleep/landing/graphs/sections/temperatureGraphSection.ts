import { rivuzeColorsV2 as colors } from '#ui/tokens';

import { graphDataPointsGetter } from './graphDataPointsGetter';
import {
  pickOut,
  startTimeGetter,
  widenToWeek,
  type GraphSection,
  type SleepGraph,
} from './SleepGraph';

const TEMPERATURES: SleepGraph = {
  graphType: 'temperature',
  defaultAxisRange: { base: 0, deviation: 4 },
  monthBreakdown: 'D',
  dataColor: colors.space300,
  overrideTimeWindow: widenToWeek,
  dataGetter: graphDataPointsGetter('SkinTemperatureDataPoints'),
  // A deviation, so it has no offset.
  yValueGetter: ({ value }) => (value * 9) / 5,
  startTimeGetter,
};

/** By how many degrees Fahrenheit the skin was warmer than usual. */
export function temperatureGraphSection(canPickOutDay = false): GraphSection {
  if (!canPickOutDay) return { graphProps: TEMPERATURES };

  return {
    graphProps: TEMPERATURES,
    timeWindowGraphProps: (day) => ({ ...TEMPERATURES, pointDataColor: pickOut(day) }),
  };
}
