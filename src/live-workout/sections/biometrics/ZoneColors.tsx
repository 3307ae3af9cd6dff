import { DateTime } from 'luxon';
import { Defs, LinearGradient, Stop } from 'react-native-svg';

import { getIntensityName, INTENSITY_COLORS } from '#activity/graphs';
import { calculateHeartRateIntensity } from '#live-workout/heart-rate';
import { range } from '#platform/utilities';
import { ChartLegend, useChart } from '#ui/charts';

const ID = 'heartRateZones';

/** Gives each part of a line the color of its zone. */
export const ZONE_COLOR = `url(#${ID})`;

const ZONES = [
  ['low', 'Low'],
  ['medium', 'Medium'],
  ['high', 'High'],
] as const;

interface ZoneColorsProps {
  birthYear: number;
  /** The lowest and the highest heart rate. The legend names only the zones between them. */
  heartRates: { lower: number; upper: number };
}

/** Defines the zones' colors by the chart's height, for a person of that age. */
export function ZoneColors({ birthYear, heartRates: { lower, upper } }: ZoneColorsProps) {
  const { y, domain } = useChart();
  const [bottom, top] = domain.y;
  const age = DateTime.now().year - birthYear;

  const shown = range(bottom, top + 1);
  const zones = ZONES.flatMap(([intensity, level]) => {
    const within = shown.filter((bpm) => calculateHeartRateIntensity(age, bpm) === intensity);
    const [from, to] = [within[0], within.at(-1)];
    return from === undefined || to === undefined ? [] : [{ level, from, to }];
  });

  return (
    <>
      <Defs>
        <LinearGradient
          id={ID}
          gradientUnits="userSpaceOnUse"
          x1={0}
          x2={0}
          y1={y(bottom)}
          y2={y(top)}
        >
          {zones.flatMap(({ level, from, to }) =>
            [from, to + 1].map((bpm) => (
              <Stop
                key={`${level} ${bpm}`}
                offset={Math.min(1, (bpm - bottom) / (top - bottom))}
                stopColor={INTENSITY_COLORS[level]}
              />
            )),
          )}
        </LinearGradient>
      </Defs>
      <ChartLegend
        entries={zones
          .filter(({ from, to }) => from <= upper && lower < to + 1)
          .map(({ level }) => ({ name: getIntensityName(level), color: INTENSITY_COLORS[level] }))}
      />
    </>
  );
}
