import { StyleSheet } from 'react-native';
import { Circle, Svg } from 'react-native-svg';

import { rivuzeColorsV2 } from '#ui/tokens';

import { FULL_TURN, type ScoreConfig } from './ringConfigs';
import { type Turn, useTurningProgress } from './useTurningProgress';

interface RingStripProps extends Turn {
  bands: readonly ScoreConfig[];
  diameter: number;
  stripWidth: number;
  noStrip: boolean;
}

/** The space on both sides of the strip, in relation to its width. */
const AIR = 0.45;

/** The strip and the disc inside it. Only these are redrawn while the ring is animated. */
export function RingStrip({ bands, diameter, stripWidth, noStrip, ...turn }: RingStripProps) {
  const progress = useTurningProgress(turn);
  const band = bands.find(({ percentage = 0 }) => progress <= percentage) ?? bands.at(-1);
  const shareOfTurn = (progress % FULL_TURN || FULL_TURN) / FULL_TURN;

  const middle = diameter / 2;
  const reach = stripWidth * (AIR + 0.5);
  const radius = middle - reach;
  const length = 2 * Math.PI * radius;
  const track = { cx: middle, cy: middle, r: radius, fill: 'none', strokeWidth: stripWidth };

  return (
    <Svg width={diameter} height={diameter} style={StyleSheet.absoluteFill} aria-hidden>
      <Circle
        cx={middle}
        cy={middle}
        r={Math.max(0, noStrip ? radius : radius - reach)}
        fill={rivuzeColorsV2.core100}
      />
      {!noStrip && band && progress > 0 && (
        <>
          {/* The first band has the plate itself as its background. */}
          {band !== bands[0] && <Circle {...track} stroke={band.backgroundColor} />}
          <Circle
            {...track}
            testID="score-ring-strip"
            stroke={band.stripColor}
            strokeLinecap="round"
            strokeDasharray={[length * shareOfTurn, length]}
            transform={`rotate(-90 ${middle} ${middle})`}
          />
        </>
      )}
    </Svg>
  );
}
