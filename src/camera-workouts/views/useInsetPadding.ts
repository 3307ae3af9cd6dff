import { use } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/** Keeps content clear of status bar, notch and home bar, whichever way the phone is turned. */
export function useInsetPadding() {
  const insets = use(SafeAreaInsetsContext);
  return {
    paddingTop: insets?.top,
    paddingRight: insets?.right,
    paddingBottom: insets?.bottom,
    paddingLeft: insets?.left,
  };
}
