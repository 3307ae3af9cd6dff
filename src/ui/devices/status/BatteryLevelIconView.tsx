import { StyleSheet, View } from 'react-native';

import { BattHome10, BattHome20, BattHomeCharging, BattHomeDefault } from '#ui/icons';
import { formatFigure, isFigure } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2 } from '#ui/tokens';

import { getString } from '../strings';
import { describeBattery } from './describeBattery';

const LOW = 20;
const NEARLY_EMPTY = 10;

interface BatteryLevelIconViewProps {
  batteryStatus: 'charging' | 'discharging';
  batteryPercentage?: number;
  /** Whether the figures are dark while charging. By default, a low level always has white ones. */
  darkWhileCharging?: boolean;
}

/** A battery with its percentage inside. */
export function BatteryLevelIconView({
  batteryStatus: status,
  batteryPercentage,
  darkWhileCharging,
}: BatteryLevelIconViewProps) {
  const isKnown = isFigure(batteryPercentage);
  const isLow = isKnown && batteryPercentage <= LOW;
  const isWhite = isLow && !(darkWhileCharging && status === 'charging');

  function drawBattery() {
    if (status === 'charging') return <BattHomeCharging />;
    if (!isLow) return <BattHomeDefault />;
    return batteryPercentage <= NEARLY_EMPTY ? <BattHome10 /> : <BattHome20 />;
  }

  return (
    <View
      accessible
      role="img"
      aria-label={describeBattery({ status, batteryPercentage })}
      style={styles.badge}
    >
      {drawBattery()}
      <View style={styles.face}>
        <RivuzeText allowFontScaling={false} style={[styles.text, isWhite && styles.textOnDark]}>
          {isKnown
            ? getString('percentage', { percentage: Math.round(batteryPercentage) })
            : formatFigure(batteryPercentage)}
        </RivuzeText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { width: 36, height: 26 },
  face: {
    position: 'absolute',
    top: '30%',
    left: '10%',
    right: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { fontFamily: fontsV2.orlenMono.regular, fontSize: 10, color: rivuzeColorsV2.brand700 },
  textOnDark: { color: rivuzeColorsV2.coreWhite },
});
