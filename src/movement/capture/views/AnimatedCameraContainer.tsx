import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';

import { easeTo } from '#ui/layout';
import { rivuzeColorsV2, rivuzeDurations, rivuzeSpacing } from '#ui/tokens';

import { braskLocalization } from '../../strings';

/** The preview's share of the window. */
const PREVIEW = 0.3;

interface AnimatedCameraContainerProps {
  /** Otherwise the picture is small, in the bottom right corner beside the guide video. */
  isFullScreen: boolean;
  /** Shows the sign that the person is being filmed. */
  isRecording: boolean;
  children: ReactNode;
}

/** Holds the camera's picture, and moves it between the two places without drawing it again. */
export function AnimatedCameraContainer({
  isFullScreen,
  isRecording,
  children,
}: AnimatedCameraContainerProps) {
  const { width, height } = useWindowDimensions();
  const target = isFullScreen ? 1 : 0;
  const [animatedValue] = useState(() => new Animated.Value(target));

  useEffect(() => {
    const animation = easeTo(animatedValue, target, rivuzeDurations.layout);
    animation.start();
    return () => animation.stop();
  }, [animatedValue, target]);

  const from = (preview: number, fullScreen = 0) =>
    animatedValue.interpolate({ inputRange: [0, 1], outputRange: [preview, fullScreen] });
  /** The picture shrinks towards its middle, and moves from there to the corner. */
  const shift = (length: number) => from((length * (1 - PREVIEW)) / 2 - rivuzeSpacing.base);

  return (
    <Animated.View
      style={[
        StyleSheet.absoluteFill,
        {
          transform: [
            { translateX: shift(width) },
            { translateY: shift(height) },
            { scale: from(PREVIEW, 1) },
          ],
        },
      ]}
    >
      {children}
      {isRecording && (
        <View
          accessible
          role="img"
          aria-label={braskLocalization.getString('recording_accessibility')}
          style={styles.badge}
        >
          <View style={styles.dot} />
        </View>
      )}
    </Animated.View>
  );
}

/** The sign shows only in the small picture, so it's scaled up. */
const inPreview = (points: number) => points / PREVIEW;

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: inPreview(rivuzeSpacing.small),
    left: inPreview(rivuzeSpacing.small),
    padding: inPreview(rivuzeSpacing.tiny),
    borderRadius: inPreview(rivuzeSpacing.base),
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  dot: {
    width: inPreview(rivuzeSpacing.base),
    height: inPreview(rivuzeSpacing.base),
    borderRadius: inPreview(rivuzeSpacing.small),
    backgroundColor: rivuzeColorsV2.error,
  },
});
