import { StyleSheet, View } from 'react-native';

import { type SpinningViewProps, TURN_MS } from './SpinningViewProps';

const turning: object = {
  animationKeyframes: [
    { '0%': { transform: 'rotate(0deg)' }, '100%': { transform: 'rotate(360deg)' } },
  ],
  animationDuration: `${TURN_MS}ms`,
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
};

const styles = StyleSheet.create({ turning });

/**
 * A view that rotates. The style sheet does this, so that no test or screenshot has to wait for a
 * timer.
 */
export function SpinningView({ style, ...rest }: SpinningViewProps) {
  return <View {...rest} style={[style, styles.turning]} />;
}
