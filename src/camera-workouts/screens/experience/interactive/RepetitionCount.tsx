import { StyleSheet, View } from 'react-native';

import { aiwLocalization } from '#camera-workouts/strings';
import { centerItems, ZIndices } from '#camera-workouts/views';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2 } from '#ui/tokens';

interface RepetitionCountProps {
  repCountData: { repetitionCount: number; repetitionsRequired: number };
}

const inTwoDigits = (count: number) => String(count).padStart(2, '0');

export function RepetitionCount({ repCountData }: RepetitionCountProps) {
  const { repetitionCount: count, repetitionsRequired: required } = repCountData;
  return (
    <View
      testID="RepCount"
      accessible
      aria-label={aiwLocalization('REPETITION_COUNT', { count, required })}
      style={[centerItems, styles.box]}
    >
      {/* On an iPhone, a new count that VoiceOver may read would cut off what it's saying. */}
      <RivuzeText aria-hidden style={[styles.count, count === required && styles.reached]}>
        {inTwoDigits(count)}
      </RivuzeText>
      <RivuzeText style={styles.required}>{`/${inTwoDigits(required)}`}</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'flex-start',
    zIndex: ZIndices.VideoOverlay,
    width: 128,
    height: 64,
    flexDirection: 'row',
    borderRadius: 4,
    backgroundColor: `${rivuzeColorsV2.coreDark}d9`,
    pointerEvents: 'none',
  },
  count: {
    fontFamily: fontsV2.orlenDisplay.bold,
    fontSize: 40,
    lineHeight: 48,
    color: rivuzeColorsV2.coreWhite,
  },
  reached: { color: rivuzeColorsV2.brand200 },
  required: {
    fontFamily: fontsV2.orlenDisplay.regular,
    fontSize: 24,
    lineHeight: 48,
    color: rivuzeColorsV2.coreWhite,
  },
});
