import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Centered, AccessoryBatteryDisplay, OobeHelpButton } from '#onboarding/frame';

import { OtaChargingBottomSheet } from '../sheets/OtaChargingBottomSheet';
import { OtaCheckBase } from './OtaCheckBase';

export function LowBatteryView() {
  const [isHelpShown, setHelpShown] = useState(false);

  return (
    <OtaCheckBase
      titleKey="oobe_ota_check_low_battery_header_title"
      descriptionKey="oobe_ota_check_low_battery_header_description"
    >
      <OobeHelpButton testID="helpButton" style={styles.help} onPress={() => setHelpShown(true)} />
      <Centered>
        <AccessoryBatteryDisplay />
      </Centered>
      <OtaChargingBottomSheet visible={isHelpShown} onCloseTouch={() => setHelpShown(false)} />
    </OtaCheckBase>
  );
}

const styles = StyleSheet.create({ help: { alignSelf: 'flex-start' } });
