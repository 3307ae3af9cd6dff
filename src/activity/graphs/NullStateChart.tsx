import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Path, Rect } from 'react-native-svg';

import { useExpectsBandBiometrics } from '#activity/data';
import { activityLocalization } from '#activity/strings';
import { importSvg } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const EmptyChart = importSvg({
  width: 275,
  height: 170,
  draw: () => (
    <>
      <Path d="M0 20h275M0 90h275M0 160h275" stroke={rivuzeColorsV2.core300} />
      {[48, 84, 62, 120, 96, 40, 72].map((height, day) => (
        <Rect
          key={day}
          x={14 + day * 37}
          y={160 - height}
          width={24}
          height={height}
          rx={3}
          fill={rivuzeColorsV2.core200}
        />
      ))}
    </>
  ),
});

export function NullStateChart({ style }: { style?: StyleProp<ViewStyle> }) {
  const hasBand = useExpectsBandBiometrics();
  const text = hasBand ? 'activity_band_not_worn' : 'activity_empty_state_add_workout';

  return (
    <View style={[styles.block, style]}>
      <View style={styles.picture}>
        <EmptyChart width="100%" height="100%" />
      </View>
      <RivuzeText style={styles.text}>{activityLocalization.getString(text)}</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { top: -15, alignItems: 'center', gap: rivuzeSpacing.small },
  picture: { width: '90%', aspectRatio: 55 / 34 },
  text: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core700, textAlign: 'center' },
});
