import { Rect } from 'react-native-svg';

import type { ActivityWorkoutSession } from '#activity/data';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { ChartLegend, useChart } from '#ui/charts';
import { rivuzeColorsV2 } from '#ui/tokens';

type HeartRates = NonNullable<ActivityWorkoutSession['heartRateGraphData']>;

const COLOR = rivuzeColorsV2.core300;

/** A gray field behind the line for each pause of the workout. */
export function Pauses({ pauses }: { pauses: NonNullable<HeartRates['convertedPauseTimes']> }) {
  const { x, plot } = useChart();
  if (pauses.length === 0) return null;

  return (
    <>
      {pauses.map(({ pauseStartTime, pauseEndTime }) => (
        <Rect
          key={pauseStartTime}
          testID="workout-pause"
          x={x(pauseStartTime)}
          y={plot.top}
          width={Math.max(0, x(pauseEndTime) - x(pauseStartTime))}
          height={plot.bottom - plot.top}
          fill={COLOR}
        />
      ))}
      <ChartLegend
        entries={[
          {
            name: liveWorkoutLocalization.getString('activity_details_heart_rate_chart_pause'),
            color: COLOR,
          },
        ]}
      />
    </>
  );
}
