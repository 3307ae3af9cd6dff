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
  // A difference in degrees has no offset when it's converted.
  yValueGetter: ({ value }) => (value * 9) / 5,
  startTimeGetter,
};

/** A graph of how much warmer than usual the skin was, in degrees Fahrenheit. */
export function temperatureGraphSection(canPickOutDay = false): GraphSection {
  if (!canPickOutDay) return { graphProps: TEMPERATURES };

  return {
    graphProps: TEMPERATURES,
    timeWindowGraphProps: (day) => ({ ...TEMPERATURES, pointDataColor: pickOut(day) }),
  };
}
