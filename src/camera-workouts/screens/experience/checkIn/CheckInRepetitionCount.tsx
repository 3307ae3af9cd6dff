import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { isAtActiveExercise } from '#camera-workouts/rules';
import { aiwStateOf, currentRepCount } from '#camera-workouts/slice';
import { aiwLocalization } from '#camera-workouts/strings';
import { useInsetPadding, ZIndices } from '#camera-workouts/views';
import { useStoreSelector } from '#core/store';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const JUMP = rivuzeSpacing.small + rivuzeSpacing.tiny;
const SLIDE_MS = 50;

/** The number of repetitions. It shows while the person does an exercise in the video. */
export function CheckInRepetitionCount() {
  const isShown = useStoreSelector((state) => {
    const { experienceState, eventsState } = aiwStateOf(state);
    const { currentVideoProgressMs } = eventsState.videoProgressData;
    const isInRounds = experienceState.experienceStage === 'WORKOUT';
    return isInRounds && isAtActiveExercise(experienceState.checkInState, currentVideoProgressMs);
  });
  return isShown ? <Count /> : null;
}

function Count() {
  const padding = useInsetPadding();
  const count = useStoreSelector((state) => currentRepCount(aiwStateOf(state).eventsState));
  const [offset] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (count === 0) return undefined;
    offset.setValue(JUMP);
    const slide = Animated.timing(offset, {
      toValue: 0,
      duration: SLIDE_MS,
      easing: Easing.linear,
      useNativeDriver: true,
    });
    slide.start();
    return () => slide.stop();
  }, [count, offset]);

  return (
    <View style={[styles.corner, padding]}>
      <View testID="CheckInRepCount" style={styles.box}>
        <Animated.View style={{ transform: [{ translateY: offset }] }}>
          <RivuzeText style={styles.count}>{count}</RivuzeText>
        </Animated.View>
        <RivuzeText style={styles.unit}>{aiwLocalization('REPETITIONS_UNIT')}</RivuzeText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    top: rivuzeSpacing.base,
    right: rivuzeSpacing.base,
    zIndex: ZIndices.VideoOverlay,
    pointerEvents: 'none',
  },
  box: {
    alignItems: 'flex-end',
    paddingHorizontal: rivuzeSpacing.base,
    paddingBottom: rivuzeSpacing.small,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreDark,
    opacity: 0.8,
  },
  count: { ...rivuzeFontsV2.numberLive, color: rivuzeColorsV2.coreWhite },
  unit: { ...rivuzeFontsV2.medium, color: rivuzeColorsV2.coreWhite },
});
