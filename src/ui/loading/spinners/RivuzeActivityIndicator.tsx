import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { spinnerAnimation as SpinnerAnimation } from '#ui/icons';

import { getString } from '../strings';

export const DEFAULT_SPINNER_SIZE = 50;

interface RivuzeActivityIndicatorProps {
  size?: number;
  /** Whether to fill the parent's width. */
  fill?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export function RivuzeActivityIndicator({
  size = DEFAULT_SPINNER_SIZE,
  fill = false,
  style,
  testID,
}: RivuzeActivityIndicatorProps) {
  return (
    <View
      accessible
      role="progressbar"
      aria-label={getString('loading')}
      testID={testID}
      style={[styles.square, { width: fill ? '100%' : size }, style]}
    >
      <SpinnerAnimation width="100%" />
    </View>
  );
}

const styles = StyleSheet.create({
  square: { aspectRatio: 1, alignSelf: 'center', overflow: 'hidden' },
});
