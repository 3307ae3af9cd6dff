import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import {
  Animated,
  type ColorValue,
  LayoutAnimation,
  type LayoutAnimationConfig,
  type StyleProp,
  StyleSheet,
  useAnimatedValue,
  View,
  type ViewStyle,
} from 'react-native';

import { useReducedMotion } from '#ui/base';
import { rivuzeColorsV2, rivuzeDurations } from '#ui/tokens';

import { easeTo } from './easeTo';

const SPRING: LayoutAnimationConfig = {
  duration: rivuzeDurations.layout,
  create: { type: 'linear', property: 'opacity' },
  update: { type: 'spring', springDamping: 0.8 },
  delete: { type: 'easeIn', property: 'opacity' },
};

const LINEAR = { ...LayoutAnimation.Presets.linear, duration: rivuzeDurations.layout };

interface RivuzeCollapseContainerProps {
  isCollapsed?: boolean;
  /** Whether the content can be opened again. By default, it stays closed. */
  isExpandable?: boolean;
  disableSpring?: boolean;
  /** The color of the page behind the content, into which that fades. */
  coverColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Closes its content: first it fades, then its space shrinks. */
export function RivuzeCollapseContainer({
  isCollapsed = false,
  isExpandable = false,
  disableSpring = false,
  coverColor = rivuzeColorsV2.coreWhite,
  style,
  children,
}: RivuzeCollapseContainerProps) {
  const [isHidden, setIsHidden] = useState(isCollapsed);
  const cover = useAnimatedValue(isCollapsed ? 1 : 0);
  const isMotionReduced = useReducedMotion();

  const settle = useEffectEvent((shouldHide: boolean) => {
    // A layout animation affects the next change on the screen, whoever makes it, so it's only
    // started for a real one.
    if (shouldHide === isHidden) return;
    if (!isMotionReduced) LayoutAnimation.configureNext(disableSpring ? LINEAR : SPRING);
    setIsHidden(shouldHide);
  });
  const mayExpand = useEffectEvent(() => isExpandable);

  useEffect(() => {
    if (!isCollapsed && !mayExpand()) return;
    easeTo(cover, isCollapsed ? 1 : 0, rivuzeDurations.press).start(({ finished }) => {
      if (finished) settle(isCollapsed);
    });
  }, [isCollapsed, cover]);

  useEffect(() => () => cover.stopAnimation(), [cover]);

  if (isHidden) return null;

  return (
    <View style={[styles.clip, style]}>
      {children}
      <Animated.View style={[styles.cover, { backgroundColor: coverColor, opacity: cover }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  cover: { position: 'absolute', inset: 0, pointerEvents: 'none' },
});
