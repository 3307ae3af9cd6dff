/*
 * Renders what a `DebugBand` knows as lines of labels and values. The accessory's own lines come
 * first, or a note that no band is paired, followed by a block for each kind of information that
 * has been received. A tap on a block calls `fetchAgain`, and the answer comes back through the
 * band's state as new values, so nothing is kept here.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { Scroller } from './PlainPage';
import type { DebugBand } from './useDebugBand';

type Values = Record<string, string | number | boolean | undefined>;

/**
 * Only a missing value prints as --. False and 0 are real answers and print as they are, so a
 * battery level of 0 reads "0".
 */
function Lines({ values }: { values: Values }) {
  return (
    <View>
      {Object.entries(values).map(([label, value]) => (
        <RivuzeText key={label}>
          <RivuzeText style={styles.label}>{label}:</RivuzeText> {String(value ?? '--')}
        </RivuzeText>
      ))}
    </View>
  );
}

/**
 * The whole block is the button, so `onTap` must ask for the same kind of information as the block
 * shows.
 */
function Block({ title, values, onTap }: { title: string; values: Values; onTap: () => void }) {
  return (
    <Pressable role="button" accessibilityHint="Asks the band again" onPress={onTap}>
      <RivuzeText style={[styles.label, styles.title]}>{title}</RivuzeText>
      <Lines values={values} />
    </Pressable>
  );
}

/** Shows all that is known about the page's band. A tap on a block asks for it again. */
export function BandInformation({ band }: { band: DebugBand }) {
  const { accessory, fetchAgain } = band;
  // Each of these is undefined until its answer has come, and again after the band disconnects, so
  // its block is then left out. A page that doesn't ask for a kind of information shows no block
  // for it, as the live pages do with the configuration.
  const {
    deviceInformation: device,
    deviceConfiguration: setup,
    firmwareInformation: firmware,
  } = band;

  return (
    <Scroller>
      {accessory ? (
        <Lines
          values={{
            Name: accessory.name,
            Identifier: accessory.identifier,
            Transport: accessory.transport,
          }}
        />
      ) : (
        <RivuzeText>No band is paired.</RivuzeText>
      )}
      {device && (
        <Block
          title="Device Information"
          onTap={() => fetchAgain('deviceInformation')}
          values={{
            Name: device.name,
            'Serial Number': device.serialNumber,
            'Device Type': device.deviceType,
            'Battery Level': device.batteryLevel,
            'Battery Scale': device.batteryScale,
            'Battery Status': device.batteryStatus,
            'Device Presence': device.devicePresence,
          }}
        />
      )}
      {setup && (
        <Block
          title="Device Configuration"
          onTap={() => fetchAgain('deviceConfiguration')}
          values={{
            'Needs Setup': setup.needsSetup,
            'Needs Assistant Override': setup.needsAssistantOverride,
          }}
        />
      )}
      {firmware && (
        <Block
          title="Firmware Information"
          onTap={() => fetchAgain('firmwareInformation')}
          values={{
            Name: firmware.name,
            Locale: firmware.locale,
            Version: firmware.version,
            'Version Name': firmware.versionName,
          }}
        />
      )}
    </Scroller>
  );
}

const styles = StyleSheet.create({
  label: { fontFamily: fontsV2.orlen.bold },
  title: { marginBottom: rivuzeSpacing.micro, color: rivuzeColorsV2.ocean400 },
});
