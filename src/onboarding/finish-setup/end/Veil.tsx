import { StyleSheet, View } from 'react-native';
import { Defs, LinearGradient, Rect, Stop, Svg } from 'react-native-svg';

import { rivuzeColorsV2 } from '#ui/tokens';

/** The fade's steps from the top down: their place as a share of the height, and their opacity. */
const STOPS = [
  [0, 0.96],
  [0.22, 0.88],
  [0.42, 0],
  [0.62, 0],
  [0.82, 0.92],
  [1, 1],
] as const;

/** Fades a video out at both ends, so that the texts there are always legible. */
export function Veil() {
  return (
    <View style={StyleSheet.absoluteFill} aria-hidden>
      <Svg width="100%" height="100%">
        <Defs>
          <LinearGradient id="firstRunVeil" x1={0} y1={0} x2={0} y2={1}>
            {STOPS.map(([offset, opacity]) => (
              <Stop
                key={offset}
                offset={offset}
                stopColor={rivuzeColorsV2.coreWhite}
                stopOpacity={opacity}
              />
            ))}
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill="url(#firstRunVeil)" />
      </Svg>
    </View>
  );
}
