import Timer from 'lucide-react-native/icons/timer';
import { Pressable, StyleSheet, View } from 'react-native';

import { type Icon, wrapSvgWithColor } from '#ui/icons';
import { RivuzeNumberLockup } from '#ui/numbers';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

const LiveWorkoutIconTimer = wrapSvgWithColor(Timer, rivuzeColorsV2.coreWhite, { size: 48 });

interface LiveWorkoutBiometricProps {
  value: number;
  unit: string;
  icon?: Icon;
}

function LiveWorkoutBiometric({ value, unit, icon: BiometricIcon }: LiveWorkoutBiometricProps) {
  return (
    <Pressable testID="LiveWorkoutBiometric" style={styles.tile}>
      {BiometricIcon && <BiometricIcon />}
      <RivuzeNumberLockup
        size="huge"
        linesOfText={1}
        valueUnitPairs={[{ value: String(value), unit }]}
        valueTextStyle={styles.white}
        unitTextStyle={styles.white}
      />
    </Pressable>
  );
}

/** A prototype: its figures aren't measured yet. */
export function LiveWorkoutBiometricsGroup({ isPrototype }: { isPrototype: boolean }) {
  if (isPrototype) return null;

  return (
    <View testID="LiveWorkoutBiometricsGroup" style={styles.row}>
      <LiveWorkoutBiometric value={1.3} unit="mi" icon={LiveWorkoutIconTimer} />
      <LiveWorkoutBiometric value={4.6} unit="m/s" icon={LiveWorkoutIconTimer} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginTop: rivuzeSpacing.xxl },
  tile: { flex: 1, alignItems: 'center' },
  white: { color: rivuzeColorsV2.coreWhite },
});
