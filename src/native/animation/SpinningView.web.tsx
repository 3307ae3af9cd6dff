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

/** The style sheet turns it: no timer runs that a test or a screenshot would have to wait for. */
export function SpinningView({ style, ...rest }: SpinningViewProps) {
  return <View {...rest} style={[style, styles.turning]} />;
}
