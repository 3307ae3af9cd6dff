/*
 * Shows the check mark after a right code, and offers the delay that keeps it on screen before the
 * page moves on.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { sleep } from '#platform/utilities';
import { useSafeWindowDimensions } from '#ui/base';
import { successAnimation as SuccessAnimation } from '#ui/icons';

const SUCCESS_SHOWN_MS = 2000;

/** Waits until the check mark has been seen. */
export function delayForSuccessAnimation(): Promise<void> {
  return sleep(SUCCESS_SHOWN_MS);
}

export function OTPVerificationSuccess({ wrapperStyle }: { wrapperStyle?: StyleProp<ViewStyle> }) {
  // Sizes follow the window: at 400 by 800, the mark is 200 wide and its wrapper at least 400
  // high. `wrapperStyle` comes last and can override this.
  const { width, height } = useSafeWindowDimensions();

  return (
    <View style={[styles.wrapper, { minHeight: height / 2 }, wrapperStyle]}>
      <SuccessAnimation testID="verificationSuccess" width={width / 2} height={width / 2} />
    </View>
  );
}

const styles = StyleSheet.create({
  wrapper: { alignItems: 'center', justifyContent: 'center' },
});
