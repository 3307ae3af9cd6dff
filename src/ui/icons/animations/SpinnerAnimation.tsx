import { Circle, Path, Svg } from 'react-native-svg';

import { SpinningView } from '#native/animation';
import { rivuzeColorsV2 } from '#ui/tokens';

import { describeToReader } from '../making/describeToReader';
import { type AnimationProps, squareOf } from './AnimationProps';

/** An open ring that turns as long as it's shown. */
export function SpinnerAnimation({
  width,
  height,
  color = rivuzeColorsV2.brand600,
  style,
  testID,
  accessibilityLabel,
}: AnimationProps) {
  return (
    <SpinningView
      style={[squareOf(width, height, 48), style]}
      testID={testID}
      {...describeToReader(accessibilityLabel)}
    >
      <Svg
        width="100%"
        height="100%"
        viewBox="0 0 48 48"
        fill="none"
        stroke={color}
        strokeWidth={4}
      >
        <Circle cx={24} cy={24} r={18} strokeOpacity={0.16} />
        <Path d="M24 6a18 18 0 1 1-18 18" strokeLinecap="round" />
      </Svg>
    </SpinningView>
  );
}
