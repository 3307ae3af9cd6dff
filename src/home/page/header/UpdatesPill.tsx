import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { liveRegionProps } from '#native/accessibility';
import { useReducedMotion } from '#ui/base';
import { easeTo } from '#ui/layout';
import { RivuzePrimaryRoundedButton } from '#ui/second-generation';
import { Announcement } from '#ui/text';
import {
  minTouchSize,
  rivuzeColorsV2,
  rivuzeDurations,
  rivuzeShadowsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { getString } from './strings';

const RISE = 50;
/** The height of the pill's bar. The feed ends above it. */
export const UPDATES_BAR_HEIGHT = minTouchSize + 2 * rivuzeSpacing.small;

interface UpdatesPillProps {
  visible: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * A pill in a bar at the bottom of its parent. Without the bar, it would cover the cards' texts. It
 * stays drawn while hidden, so that it can slide.
 */
export function UpdatesPill({ visible, disabled, onPress }: UpdatesPillProps) {
  const [progress] = useState(() => new Animated.Value(0));
  const outputRange = [useReducedMotion() ? 0 : RISE, 0];
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange });

  useEffect(() => {
    const motion = easeTo(
      progress,
      Number(visible),
      rivuzeDurations.fade,
      Easing.out(Easing.cubic),
    );
    motion.start();
    return () => motion.stop();
  }, [progress, visible]);

  return (
    <View style={styles.place}>
      <Animated.View
        aria-hidden={!visible}
        {...liveRegionProps('polite')}
        style={[
          styles.bar,
          !visible && styles.untouchable,
          { opacity: progress, transform: [{ translateY }] },
        ]}
      >
        <RivuzePrimaryRoundedButton
          size="medium"
          title={getString('feed_pill_button_text')}
          disabled={disabled || !visible}
          onPress={onPress}
          buttonBackgroundStyle={rivuzeShadowsV2.shadow200}
        />
        {visible && <Announcement text={getString('feed_pill_button_text')} liveness="in turn" />}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The bar is clipped: if the pill hung below the page, a browser could scroll the page as a
  // whole.
  place: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
  bar: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: UPDATES_BAR_HEIGHT,
    borderTopWidth: 1,
    borderColor: rivuzeColorsV2.core300,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  untouchable: { pointerEvents: 'none' },
});
