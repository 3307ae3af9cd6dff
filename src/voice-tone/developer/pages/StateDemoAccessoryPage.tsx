/*
 * Shows the paired band and, while it is connected, blocks of information read from it and its
 * tone states. A picker and a text field choose a state and a value, which the two buttons read
 * from or write to the band. The blocks load themselves and keep their own lines, whereas the list
 * of tone states comes from the band hook.
 */
import { useCallback, useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Connectivity, type Accessory } from '#connectivity/accessory';
import { NativePicker } from '#native/picker';
import { RivuzeDeveloperPage, RivuzeDeveloperTextField } from '#ui/pages';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { isStoredDeviceToneCapable } from '../../data/band';
import { attempt, attemptAloud } from '../attempt';
import { readState, TONE_STATES, type ToneState, writeState } from './accessory/bandStates';
import { useToneBand } from './accessory/useToneBand';

type Lines = Record<string, unknown>;

/**
 * Names serve as keys and keep the order in which they were written. String() makes missing values
 * visible as 'undefined' or 'null' and false as 'false', which React would otherwise leave out.
 */
function LineList({ lines }: { lines: Lines }) {
  return Object.entries(lines).map(([name, value]) => (
    <RivuzeText key={name}>{`${name}: ${String(value)}`}</RivuzeText>
  ));
}

/** Requests to the band, which are sent once and again with each press. */
const BLOCKS: Record<string, (band: Accessory) => Promise<Lines>> = {
  async 'Device Information'(band) {
    // The two reads run side by side, and if either fails the block gets no new lines.
    const [information, supportsTone] = await Promise.all([
      Connectivity.getDeviceInformation(band),
      isStoredDeviceToneCapable(),
    ]);
    return {
      'Serial Number': information.serialNumber,
      'Device Type': information.deviceType,
      'Battery Level': information.batteryLevel,
      'Battery Scale': information.batteryScale,
      'Device supports Tone': supportsTone,
    };
  },
  async 'Device Configuration'(band) {
    const configuration = await Connectivity.getDeviceConfiguration(band);
    return {
      'Needs Setup': configuration.needsSetup,
      'Needs Assistant Override': configuration.needsAssistantOverride,
    };
  },
  async 'Firmware Information'(band) {
    return { 'Version Name': (await Connectivity.getFirmwareInformation(band)).versionName };
  },
};

interface BlockProps {
  title: string;
  band: Accessory;
  /**
   * Must keep its identity between renders, since a new function makes the block read again. The
   * entries of BLOCKS do, because they are created once with the module.
   */
  read: (band: Accessory) => Promise<Lines>;
}

function Block({ title, band, read }: BlockProps) {
  // Undefined until the first read succeeds, and until then the block renders nothing. A failed
  // refresh leaves the former lines in place.
  const [lines, setLines] = useState<Lines>();
  // One function serves the press and the effect. It changes with the band, so another band
  // triggers a new read.
  const refresh = useCallback(() => attempt(async () => setLines(await read(band))), [band, read]);
  useEffect(refresh, [refresh]);

  return (
    lines && (
      <Pressable role="button" onPress={refresh}>
        <RivuzeText style={styles.title}>{title}</RivuzeText>
        <LineList lines={lines} />
      </Pressable>
    )
  );
}

/** The paired band's state and its settings for tone, which can be changed here. */
export default function StateDemoAccessoryPage() {
  // The states are matched to TONE_STATES by position, so both must have the same order. Just null
  // and undefined show as '--'; false and 0 are shown as they are.
  const { band, isConnected, states } = useToneBand();
  const [chosen, setChosen] = useState<ToneState>(TONE_STATES[0]);
  // Shared by both directions: a read overwrites what was typed, and a write sends the current
  // text.
  const [featureValue, setFeatureValue] = useState('');

  // The value is turned into text for the field, so a null result appears as 'null'.
  const get = () =>
    attemptAloud(async () => setFeatureValue(String(await readState(band, chosen))));
  const set = () => attemptAloud(() => writeState(band, chosen, featureValue));

  // Blocks are mounted just while the band is connected. After a reconnection they start empty and
  // read everything again.
  return (
    <RivuzeDeveloperPage title="Accessory">
      <View>
        <LineList
          lines={{ Name: band.name, Identifier: band.identifier, Transport: band.transport }}
        />
      </View>
      {isConnected && (
        <>
          {Object.entries(BLOCKS).map(([title, read]) => (
            <Block key={title} title={title} band={band} read={read} />
          ))}
          <View>
            {TONE_STATES.map(({ name, label }, index) => (
              <RivuzeText key={name}>{`${label} ${String(states[index] ?? '--')}`}</RivuzeText>
            ))}
          </View>
          <NativePicker
            accessibilityLabel="State"
            items={TONE_STATES.map(({ name }) => ({ label: name, value: name }))}
            selectedValue={chosen.name}
            onValueChange={(_, index) => setChosen(TONE_STATES[index] ?? chosen)}
          />
          <RivuzeDeveloperTextField
            label="Value"
            value={featureValue}
            onChangeText={setFeatureValue}
          />
        </>
      )}
      <View style={styles.buttons}>
        <RivuzeDefaultButton
          size="small"
          title={isConnected ? 'Get Specified State' : 'Bluetooth Not Connected'}
          onPress={get}
        />
        <RivuzeDefaultButton
          size="small"
          title={isConnected ? 'Set Specified State' : 'Bluetooth Not Connected'}
          onPress={set}
        />
      </View>
    </RivuzeDeveloperPage>
  );
}

const styles = StyleSheet.create({
  title: rivuzeFontsV2.h5,
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: rivuzeSpacing.small },
});
