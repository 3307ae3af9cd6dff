import { StyleSheet, View } from 'react-native';

import { RivuzeContentProcessingFadeAnimation } from '#ui/layout';
import { rivuzeSpacing } from '#ui/tokens';

import { IconSleepSimplified, SleepNullCore, SleepProcess } from '../../pictures';
import { SleepPointsCircle, type SleepPointsCircleProps } from './SleepPointsCircle';

const FADE_MS = 300;

/** "simplified" is a night without stages, or without a score for this person. */
export type SleepScoreValue =
  | { type: 'simplified' }
  /** The score is null if there is no night, and undefined if the night has none. */
  | { type: 'normal'; score: number | null | undefined };

interface SleepPointsCircleWithProcessingProps extends Omit<SleepPointsCircleProps, 'score'> {
  scoreValueType: SleepScoreValue;
  isProcessing: boolean;
}

/** A night's score, or a picture of why there is none. It is as wide as its place. */
export function SleepPointsCircleWithProcessing(props: SleepPointsCircleWithProcessingProps) {
  const { scoreValueType: value, isProcessing, ...circle } = props;

  function renderNight() {
    if (value.type === 'simplified') {
      return <IconSleepSimplified testID="circle-score-unavailable" width="100%" />;
    }
    if (value.score === null) return <SleepNullCore testID="circle-score-null" width="100%" />;
    return <SleepPointsCircle score={value.score} {...circle} />;
  }

  return (
    <View style={styles.place}>
      <RivuzeContentProcessingFadeAnimation
        destinationView={isProcessing ? 'processing' : 'default'}
        renderDefaultView={renderNight}
        renderProcessingView={() => <SleepProcess testID="circle-processing" width="100%" />}
        fadeTime={FADE_MS}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignSelf: 'stretch', paddingVertical: rivuzeSpacing.base, pointerEvents: 'none' },
});
