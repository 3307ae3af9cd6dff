/*
 * Lays a dimming layer and a card over the parent, with a scrolling message and buttons that stay
 * below it. The window's shape decides the card's place and the direction it comes from, and a
 * single animated value drives both the fade and the slide.
 */
import { type ReactNode, useEffect, useState } from 'react';
import {
  Animated,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';

import { useReducedMotion } from '#ui/base';
import { easeTo } from '#ui/layout';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeDurations, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { FADING_END_HEIGHT, FadingEnd } from './FadingEnd';
import { absoluteFillParent } from './layers';
import { useInsetPadding } from './useInsetPadding';

interface SidePanelProps {
  visible?: boolean;
  /** Whether the panel slides in. */
  animate?: boolean;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  layerStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
  buttons: ReactNode;
  buttonsContainerStyle?: StyleProp<ViewStyle>;
}

/** A card over its parent. It's on the left in landscape, and otherwise at the bottom. */
export function SidePanel({ visible = true, ...panel }: SidePanelProps) {
  // The open panel is a component of its own, so each opening starts with a new animated value.
  // Closing removes it at once, without an animation.
  return visible ? <OpenPanel {...panel} /> : null;
}

function OpenPanel({ animate = false, title, ...props }: Omit<SidePanelProps, 'visible'>) {
  const window = useWindowDimensions();
  // A square window counts as upright, so its card is at the bottom.
  const isWide = window.width > window.height;
  const motion = useSlide(animate, isWide);
  const padding = useInsetPadding();

  return (
    <View style={[absoluteFillParent, props.layerStyle]}>
      <Animated.View style={[absoluteFillParent, styles.scrim, motion.scrim]} />
      <View style={[styles.area, isWide ? styles.row : styles.column, padding]}>
        <Animated.View
          role="dialog"
          aria-modal
          aria-label={title}
          style={[styles.card, isWide && styles.wideCard, motion.card]}
        >
          <View style={styles.scrolling}>
            <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.message}>
              {!!title && (
                <RivuzeText role="heading" style={[styles.title, props.titleStyle]}>
                  {title}
                </RivuzeText>
              )}
              {props.children}
            </ScrollView>
            <FadingEnd />
          </View>
          <View style={[styles.buttons, props.buttonsContainerStyle]}>{props.buttons}</View>
        </Animated.View>
      </View>
    </View>
  );
}

const DISTANCE = 320;

function useSlide(animate: boolean, isWide: boolean) {
  // The start value is taken once, so a later change of `animate` has no effect on an open panel.
  // Without `animate` it starts at 1, and the animation below has nothing to move.
  const [presence] = useState(() => new Animated.Value(animate ? 0 : 1));
  const isMotionReduced = useReducedMotion();
  useEffect(() => {
    const animation = easeTo(presence, 1, rivuzeDurations.sheet);
    animation.start();
    return () => animation.stop();
  }, [presence]);

  // In landscape the card starts at -320, is at -160 halfway, and ends at 0. Otherwise it comes up
  // from +320.
  const way = presence.interpolate({
    inputRange: [0, 1],
    outputRange: [isWide ? -DISTANCE : DISTANCE, 0],
  });
  const slide = { transform: [isWide ? { translateX: way } : { translateY: way }] };
  const fade = { opacity: presence };
  // With reduced motion the card still fades in, but stays in its place.
  return { scrim: fade, card: isMotionReduced ? fade : [fade, slide] };
}

/**
 * The message's bottom padding is as high as the `FadingEnd` band that lies over it, so the last
 * line can scroll clear of the fade. The card and its scrolling part may shrink, which leaves the
 * buttons in view when the text is long.
 */
const styles = StyleSheet.create({
  scrim: { backgroundColor: rivuzeColorsV2.scrim85 },
  area: { flex: 1 },
  row: { flexDirection: 'row' },
  column: { justifyContent: 'flex-end' },
  card: {
    flexShrink: 1,
    margin: rivuzeSpacing.base,
    padding: rivuzeSpacing.medium,
    borderRadius: 10,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  wideCard: { width: '56%', maxWidth: 480, justifyContent: 'space-between' },
  scrolling: { flexShrink: 1, overflow: 'hidden' },
  message: { gap: rivuzeSpacing.small, paddingBottom: FADING_END_HEIGHT },
  title: {
    ...rivuzeFontsV2.large,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
  },
  buttons: { gap: rivuzeSpacing.small },
});
