import { useEffect } from 'react';
import { Animated, StyleSheet, useAnimatedValue } from 'react-native';

import { isPitchWithinThreshold, LEVEL_BAND } from '#camera-workouts/capture';
import { aiwLocalization } from '#camera-workouts/strings';
import { easeTo } from '#ui/layout';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

/** What the person should do with the phone. */
export type LevelAdvice = 'KEEP' | 'TURN' | 'AWAY' | 'TOWARD' | 'NONE';

export function adviseOn(pitchAngle: number): LevelAdvice {
  if (isPitchWithinThreshold(pitchAngle)) return 'KEEP';
  if (pitchAngle > -LEVEL_BAND.minimumAngle) return 'AWAY';
  return pitchAngle < -LEVEL_BAND.maximumAngle ? 'TOWARD' : 'NONE';
}

interface InformationalTextProps {
  advice: LevelAdvice;
  /** Whether the phone was in the right position before. */
  isRepositioning: boolean;
}

function getText({ advice, isRepositioning }: InformationalTextProps): string {
  if (advice === 'KEEP' || advice === 'TURN') return aiwLocalization(`ALIGNMENT_${advice}`);
  if (isRepositioning) return aiwLocalization('ALIGNMENT_REPOSITION');
  return advice === 'NONE' ? '' : aiwLocalization(`ALIGNMENT_${advice}`);
}

export function InformationalText(props: InformationalTextProps) {
  const isLevel = props.advice === 'KEEP';
  const opacity = useAnimatedValue(0);
  useEffect(() => {
    opacity.setValue(0);
    const fade = easeTo(opacity, 1, isLevel ? 1000 : 500);
    fade.start();
    return () => fade.stop();
  }, [opacity, isLevel]);

  return (
    <Animated.View style={{ opacity }}>
      <RivuzeText role="status" testID="alignmentInformationalText" style={styles.text}>
        {getText(props)}
      </RivuzeText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  text: { ...rivuzeFontsV2.h1, color: rivuzeColorsV2.coreWhite, textAlign: 'center' },
});
