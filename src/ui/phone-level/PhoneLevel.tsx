import { StyleSheet, View } from 'react-native';

import { successAnimation as Checkmark } from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

import { isPitchWithinThreshold } from './isPitchWithinThreshold';
import { AlignmentLevelGuide } from './pictures';

/** The level's movement: the screen's height stands for half a turn. */
const PERCENT_PER_DEGREE = 100 / 180;

const CHECKMARK_SIZE = 150;

export interface PhoneLevelProps {
  /** The phone's pitch in degrees. Without one, the level is hidden. */
  pitch: number | undefined;
  minimumAngle: number;
  maximumAngle: number;
  /** Whether the phone has been level for long enough. A check mark then replaces the level. */
  isAligned?: boolean;
}

/**
 * A level like water in a glass: its surface is within the guide when the phone leans as it should.
 */
export function PhoneLevel({ pitch, minimumAngle, maximumAngle, isAligned }: PhoneLevelProps) {
  if (isAligned) {
    return (
      <View testID="successCheckmark" style={[styles.whole, styles.centred]} pointerEvents="none">
        <Checkmark width={CHECKMARK_SIZE} height={CHECKMARK_SIZE} />
      </View>
    );
  }

  const band = (maximumAngle - minimumAngle) * PERCENT_PER_DEGREE;
  const offset = ((pitch ?? 0) + (minimumAngle + maximumAngle) / 2) * PERCENT_PER_DEGREE;
  const height = pitch === undefined ? 0 : Math.min(100, Math.max(0, 50 - offset));
  const isLevel = isPitchWithinThreshold(pitch, minimumAngle, maximumAngle);

  return (
    <View style={styles.whole} pointerEvents="none">
      <View style={[styles.level, isLevel && styles.rightLevel, { height: `${height}%` }]} />
      <View style={[styles.guide, { height: `${band}%`, top: `${50 - band / 2}%` }]}>
        <AlignmentLevelGuide width="100%" height="100%" preserveAspectRatio="none" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  whole: StyleSheet.absoluteFill,
  centred: { alignItems: 'center', justifyContent: 'center' },
  level: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    opacity: 0.64,
    backgroundColor: rivuzeColorsV2.tropical600,
  },
  rightLevel: { backgroundColor: rivuzeColorsV2.brand500 },
  guide: { position: 'absolute', width: '100%' },
});
