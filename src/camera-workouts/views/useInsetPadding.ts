import { use } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/**
 * The padding that keeps content away from the status bar, the notch and the home bar, in each
 * orientation.
 */
export function useInsetPadding() {
  const insets = use(SafeAreaInsetsContext);
  return {
    paddingTop: insets?.top,
    paddingRight: insets?.right,
    paddingBottom: insets?.bottom,
    paddingLeft: insets?.left,
  };
}
