/*
 * Renders the connecting instructions as a numbered list, passing each text and its position to
 * `ConnectivityNumberedPoint` together with a stronger colour scheme.
 */
import { StyleSheet, View } from 'react-native';

import { fontsV2, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { ConnectivityNumberedPoint } from './ConnectivityNumberedPoint';

/**
 * The order here is the order shown: the key at index 1 becomes step 2. Each key also serves as
 * the React key, so it must not appear twice.
 */
const STEPS = [
  'ble_connect_device_body_1',
  'ble_connect_device_body_2',
  'ble_connect_device_body_3',
] as const;

/** Explains how another device finds the band. */
export function ConnectSteps() {
  return (
    <View role="list" style={styles.steps}>
      {STEPS.map((key, index) => (
        <ConnectivityNumberedPoint
          key={key}
          index={index}
          text={getString(key)}
          circleStyle={styles.circle}
          numberStyle={styles.number}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  steps: { gap: rivuzeSpacing.base },
  circle: { backgroundColor: rivuzeColorsV2.brand600 },
  number: { fontFamily: fontsV2.orlen.bold, color: rivuzeColorsV2.coreWhite },
});
