import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, useAnimatedValue, View } from 'react-native';

import { rivuzeDurations } from '#ui/tokens';

import { easeTo } from './easeTo';

interface RivuzeContentProcessingFadeAnimationProps {
  destinationView: 'default' | 'processing';
  renderDefaultView: () => ReactNode;
  renderProcessingView: () => ReactNode;
  fadeTime?: number;
}

/** Cross-fades between content and its placeholder. */
export function RivuzeContentProcessingFadeAnimation({
  destinationView,
  renderDefaultView,
  renderProcessingView,
  fadeTime = rivuzeDurations.fade,
}: RivuzeContentProcessingFadeAnimationProps) {
  const isProcessing = destinationView === 'processing';

  return (
    <View>
      <FadingLayer isWanted={!isProcessing} fadeTime={fadeTime} render={renderDefaultView} />
      <FadingLayer isWanted={isProcessing} fadeTime={fadeTime} render={renderProcessingView} />
    </View>
  );
}

interface FadingLayerProps {
  isWanted: boolean;
  fadeTime: number;
  render: () => ReactNode;
}

/**
 * One of the two layers. The wanted one determines the size. The other lies over it until it has
 * faded.
 */
function FadingLayer({ isWanted, fadeTime, render }: FadingLayerProps) {
  const opacity = useAnimatedValue(isWanted ? 1 : 0);
  const [isDrawn, setIsDrawn] = useState(isWanted);
  if (isWanted && !isDrawn) setIsDrawn(true);

  useEffect(() => {
    const fade = easeTo(opacity, isWanted ? 1 : 0, fadeTime);
    fade.start(({ finished }) => finished && setIsDrawn(isWanted));
    return () => fade.stop();
  }, [opacity, isWanted, fadeTime]);

  if (!isDrawn) return null;

  return (
    <Animated.View aria-hidden={!isWanted} style={[!isWanted && styles.leaving, { opacity }]}>
      {render()}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  leaving: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
});
