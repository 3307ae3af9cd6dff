import { Defs, LinearGradient, Stop } from 'react-native-svg';

import type { ColorStop } from '#biometrics/graph-data';
import { useChart } from '#ui/charts';

const ID = 'multipleColor';

/** The color to give to a layer that is drawn with the gradient. */
export const GRADIENT_COLOR = `url(#${ID})`;

/** Colors that change in hard steps along the time axis. */
export function ColorGradient({ stops }: { stops: readonly ColorStop[] }) {
  const { x, domain } = useChart();
  const steps = stops.flatMap((stop, index) => {
    const previous = stops[index - 1];
    return previous ? [{ ...previous, stopPercentage: stop.stopPercentage }, stop] : [stop];
  });

  // The gradient is measured on the frame: a level line has no box of its own, and each bar would
  // have another.
  return (
    <Defs>
      <LinearGradient
        id={ID}
        gradientUnits="userSpaceOnUse"
        x1={x(domain.x[0])}
        x2={x(domain.x[1])}
        y1={0}
        y2={0}
      >
        {steps.map(({ stopPercentage, color, stopOpacity }, index) => (
          <Stop
            key={index}
            offset={`${stopPercentage}%`}
            stopColor={color}
            stopOpacity={`${stopOpacity}%`}
          />
        ))}
      </LinearGradient>
    </Defs>
  );
}
