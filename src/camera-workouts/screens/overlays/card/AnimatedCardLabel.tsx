import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions, View } from 'react-native';

import { aiwLocalization } from '#camera-workouts/strings';
import { hasNativeAnimationDriver } from '#native/animation';
import { ONE_SECOND_MS } from '#platform/utilities';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { AnimatedCardFlyingText } from './AnimatedCardFlyingText';

interface AnimatedCardLabelProps {
  text: string;
  isCompleted?: boolean;
  /** The content of the part. The label moves up to make room for it. */
  expandList?: readonly string[];
}

const RISE_DELAY = 4 * ONE_SECOND_MS;
const RISE_DURATION = ONE_SECOND_MS / 6;

/** The name of a part of the workout, and whether it's complete. */
export function AnimatedCardLabel({ text, isCompleted, expandList }: AnimatedCardLabelProps) {
  const { height } = useWindowDimensions();
  const [rise] = useState(() => new Animated.Value(0));
  const rises = expandList !== undefined;

  useEffect(() => {
    if (!rises) return undefined;
    const animation = Animated.timing(rise, {
      toValue: 1,
      delay: RISE_DELAY,
      duration: RISE_DURATION,
      easing: Easing.linear,
      useNativeDriver: hasNativeAnimationDriver,
    });
    animation.start();
    return () => animation.stop();
  }, [rise, rises]);

  const translateY = rise.interpolate({ inputRange: [0, 1], outputRange: [0, -height / 8] });
  return (
    <Animated.View style={{ transform: [{ translateY }] }}>
      <View style={styles.row}>
        <View style={styles.label}>
          <AnimatedCardFlyingText text={text} style={styles.text} />
        </View>
        {isCompleted && (
          <View style={[styles.label, styles.completed]}>
            <RivuzeText style={styles.text}>{aiwLocalization('STAGE_COMPLETE')}</RivuzeText>
          </View>
        )}
      </View>
      {expandList && (
        <Animated.View style={[styles.list, { opacity: rise }]}>
          {expandList.map((line, index) => (
            <RivuzeText key={index} style={styles.line}>
              {line}
            </RivuzeText>
          ))}
        </Animated.View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: rivuzeSpacing.small,
  },
  label: {
    paddingHorizontal: rivuzeSpacing.base,
    paddingVertical: rivuzeSpacing.small,
    borderRadius: cornerRadius,
    overflow: 'hidden',
    backgroundColor: rivuzeColorsV2.brand700,
  },
  completed: { backgroundColor: rivuzeColorsV2.brand600 },
  text: { ...rivuzeFontsV2.h1, color: rivuzeColorsV2.coreWhite },
  // The list is placed absolutely, as it must not take up space before the label has moved up.
  list: { position: 'absolute', top: '100%', alignSelf: 'center', paddingTop: rivuzeSpacing.small },
  line: { ...rivuzeFontsV2.h2, color: rivuzeColorsV2.brand700, textAlign: 'center' },
});
