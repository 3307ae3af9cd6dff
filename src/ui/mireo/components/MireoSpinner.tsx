import { useEffect, useState } from 'react';
import { Animated } from 'react-native';

import { hasNativeAnimationDriver } from '#native/animation';
import { range } from '#platform/utilities';

import { colors } from '../theme/colors';
import type { ComponentTheme } from '../theme/resolveTheme';
import { useThemeProps } from '../theme/useThemeProps';
import { MireoComponent } from './MireoComponent';

interface SpinnerThemeProps {
  duration?: number;
  /** The time between the starts of two circles. */
  delay?: number;
  circleCount?: number;
  radius?: number;
  _circle?: { color?: string; size?: number };
}

const mireoSpinnerTheme: ComponentTheme<SpinnerThemeProps> = {
  default: {
    duration: 350,
    delay: 100,
    _circle: { color: colors.light.icon.primary },
    __dark: { _circle: { color: colors.dark.icon.primary } },
  },
  sizes: {
    lg: { circleCount: 10, radius: 50, _circle: { size: 10 } },
    md: { circleCount: 10, radius: 30, _circle: { size: 6 } },
    sm: { circleCount: 10, radius: 20, _circle: { size: 4 } },
  },
};

export interface MireoSpinnerProps {
  size?: 'lg' | 'md' | 'sm';
  variant?: 'primary';
  hide?: boolean;
  testID?: string;
}

/** The position of a circle. The first is at the right edge, and the others follow clockwise. */
function placeCircle(turn: number, radius: number, size: number) {
  const angle = 2 * Math.PI * turn;
  return {
    position: 'absolute',
    left: Math.round(radius * Math.cos(angle)) + radius - size / 2,
    top: Math.round(radius * Math.sin(angle)) + radius - size / 2,
    width: size,
    height: size,
    borderRadius: size / 2,
  } as const;
}

export function MireoSpinner({ size = 'md', variant, hide, testID }: MireoSpinnerProps) {
  const {
    duration,
    delay = 0,
    circleCount = 0,
    radius = 0,
    _circle,
  } = useThemeProps(mireoSpinnerTheme, { size, variant });
  const [circles] = useState(() => range(0, circleCount).map(() => new Animated.Value(0)));

  useEffect(() => {
    if (hide) return undefined;
    const halfCycle = (toValue: number) =>
      Animated.parallel(
        circles.map((circle, index) =>
          Animated.timing(circle, {
            toValue,
            duration,
            delay: index * delay,
            useNativeDriver: hasNativeAnimationDriver,
          }),
        ),
      );

    for (const circle of circles) circle.setValue(0);
    const animation = Animated.loop(Animated.sequence([halfCycle(1), halfCycle(0)]));
    animation.start();
    return () => animation.stop();
  }, [hide, circles, duration, delay]);

  return (
    <MireoComponent
      accessible
      role="progressbar"
      aria-label="Loading"
      hide={hide}
      testID={testID}
      style={{ width: 2 * radius, height: 2 * radius }}
    >
      {circles.map((circle, index) => (
        <Animated.View
          key={index}
          style={[
            placeCircle(index / circles.length, radius, _circle?.size ?? 0),
            { backgroundColor: _circle?.color, opacity: circle, transform: [{ scale: circle }] },
          ]}
        />
      ))}
    </MireoComponent>
  );
}
