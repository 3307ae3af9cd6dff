import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { useIsSmallWindowWidth, useReducedMotion } from '#ui/base';
import { floatingButtonArea } from '#ui/floating-menu';
import { easeTo } from '#ui/layout';
import { RivuzePrimaryRoundedButton } from '#ui/second-generation';
import { rivuzeColorsV2, rivuzeDurations, rivuzeShadowsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from './strings';

const ABOVE_BOTTOM = 20;
const RISE = 50;

interface UpdatesPillProps {
  visible: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * Floats at the bottom of its parent, beside the button for live features: there it covers no card's
 * link. On a narrow phone nothing fits beside a card's texts, so it has a bar of its own. It stays
 * drawn while hidden, so that it can slide.
 */
export function UpdatesPill({ visible, disabled, onPress }: UpdatesPillProps) {
  const hasBar = useIsSmallWindowWidth();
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
    <View style={[styles.place, hasBar ? styles.atBottom : styles.besideButton]}>
      <Animated.View
        aria-hidden={!visible}
        aria-live="polite"
        style={[
          hasBar && styles.bar,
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
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Clipped: a pill that hung below the page would let a browser scroll the page as a whole.
  place: { position: 'absolute', bottom: 0, overflow: 'hidden', pointerEvents: 'box-none' },
  besideButton: {
    right: floatingButtonArea.width + rivuzeSpacing.small - ABOVE_BOTTOM,
    padding: ABOVE_BOTTOM,
  },
  atBottom: { left: 0, right: 0 },
  bar: {
    alignItems: 'center',
    paddingVertical: rivuzeSpacing.small,
    borderTopWidth: 1,
    borderColor: rivuzeColorsV2.core300,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  untouchable: { pointerEvents: 'none' },
});
