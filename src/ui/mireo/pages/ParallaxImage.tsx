/*
 * Draws a slide's background picture, which trails behind the slide during a swipe, with a spinner
 * until loading ends. The shift is interpolated from the carousel's scroll offset, so scrolling
 * needs no render here.
 */
import { useMemo, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { NativePicture } from '#native/picture';

import { MireoSpinner } from '../components/MireoSpinner';
import { FillView } from '../layout/arrangements';
import type { ParallaxProps } from './PagingCarousel';

export interface ParallaxLook {
  /** How much slower than its slide the picture moves, as a fraction. */
  parallaxFactor?: number;
  showSpinner?: boolean;
}

/** A picture that covers its slide. If it can't be loaded, the slide's own color shows. */
export function ParallaxImage({
  uri,
  parallaxFactor = 0,
  showSpinner,
  scrollOffset,
  slideOffset,
  width,
}: ParallaxProps & ParallaxLook & { uri: string }) {
  // Keeping the address instead of a flag brings the spinner back by itself when `uri` changes.
  const [settledUri, setSettledUri] = useState<string>();
  const settle = () => setSettledUri(uri);
  // With a width of 400 and a factor of 0.2, a scroll of 400 past the slide shifts the picture by
  // 80 the other way, so it moves 320 on screen.
  const lag = useMemo(() => {
    const translateX = scrollOffset.interpolate({
      inputRange: [slideOffset - width, slideOffset + width],
      outputRange: [-width * parallaxFactor, width * parallaxFactor],
      extrapolate: 'clamp',
    });
    return { transform: [{ translateX }] };
  }, [scrollOffset, slideOffset, width, parallaxFactor]);

  return (
    <FillView alignX="center" alignY="center" style={styles.clipped}>
      <Animated.View style={[StyleSheet.absoluteFill, lag]}>
        <NativePicture uri={uri} onLoad={settle} onError={settle} style={StyleSheet.absoluteFill} />
      </Animated.View>
      <MireoSpinner size="sm" hide={!showSpinner || settledUri === uri} />
    </FillView>
  );
}

/**
 * Without clipping, the shifted picture would reach over the neighboring slide.
 */
const styles = StyleSheet.create({ clipped: { overflow: 'hidden' } });
