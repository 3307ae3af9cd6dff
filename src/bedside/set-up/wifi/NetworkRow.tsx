import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { WifiIcon0, WifiIcon1, WifiIcon2, WifiIcon3, WifiIcon4 } from '#bedside/pictures';
import { bedsideLocalization } from '#bedside/strings';
import type { NativeWifiNetwork } from '#native';
import { extendsBaseProps } from '#ui/base';
import { RivuzeListItem } from '#ui/lists';
import { rivuzeColorsV2 } from '#ui/tokens';

import { sendToSetUp } from '../flow/setUpFlow';
import { mapRssiToWifiBar } from './mapRssiToWifiBar';

const { getString } = bedsideLocalization;

const ICONS = [WifiIcon0, WifiIcon1, WifiIcon2, WifiIcon3, WifiIcon4];

interface NetworkRowProps {
  network: NativeWifiNetwork;
  /** Whether the account has the network's password. */
  isConfigured: boolean;
}

/**
 * A network's row. The network stays the same object as long as its row looks the same, so only
 * changed rows are redrawn.
 */
export const NetworkRow = memo(function NetworkRow({ network, isConfigured }: NetworkRowProps) {
  const { ssid, keyManagement, signalStrength } = network;
  const bars = mapRssiToWifiBar(signalStrength);
  const Icon = ICONS[bars] ?? WifiIcon0;
  const description = isConfigured ? getString('oobe_wifi_saved_network') : undefined;
  const signal = getString('oobe_wifi_signal_accessibility_text', { bars });

  const choose = () =>
    sendToSetUp({
      type: 'networkChosen',
      network: { ssid, keyManagement, isConfigured, isTypedByHand: false },
    });

  return (
    <Pressable
      {...extendsBaseProps({
        accessibilityRole: 'button',
        accessibilityLabel: ssid,
        accessibilityHint: description ? `${description}. ${signal}` : signal,
        testID: ssid,
      })}
      onPress={choose}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <View style={styles.content}>
        <RivuzeListItem name={ssid} description={description} rightButton={<Icon />} />
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  content: { pointerEvents: 'none' },
});
