import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { deviceInformationStore } from '#connectivity/devices';
import { describeError, isDebugBuild } from '#platform/utilities';
import { CollapseSection } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { SleepFgsClient } from '../data/summary';
import { DeviceResolver } from '../landing/figures';

const print = (value: unknown) => JSON.stringify(value, null, 4);

const askForTreatments = () =>
  SleepFgsClient.hasTreatments({
    DomainHubDomainPriority: 'SleepHighPriority',
    BiometricSkinTemperatureRender: 'ShouldRender',
  });

interface LineProps {
  name: string;
  /** Called only once. */
  ask: () => Promise<unknown>;
  initial?: unknown;
}

function Line({ name, ask, initial }: LineProps) {
  const [text, setText] = useState(print(initial) ?? '');

  useEffect(() => {
    ask().then(
      (answer) => setText(print(answer)),
      (error: unknown) => setText(describeError(error)),
    );
  }, [ask]);

  return <RivuzeText selectable style={rivuzeFontsV2.capsTiny}>{`${name}: ${text}`}</RivuzeText>;
}

function Answers() {
  return (
    <View style={styles.lines}>
      <RivuzeText style={rivuzeFontsV2.capsBase}>DIS:</RivuzeText>
      <Line name="hasBandDeviceType" ask={DeviceResolver.hasBandDeviceType} initial={false} />
      <Line name="hasBedsideDeviceType" ask={DeviceResolver.hasBedsideDeviceType} initial={false} />
      <Line name="Devices" ask={deviceInformationStore.getDevices} />
      <RivuzeText style={rivuzeFontsV2.capsBase}>FGS:</RivuzeText>
      <Line name="FGS Treatments" ask={askForTreatments} />
    </View>
  );
}

/** What the sleep screens know of the devices and the person's treatments. */
export default function DebugSleepLandingDeviceFgs() {
  if (!isDebugBuild()) return null;

  return (
    <CollapseSection name="Debug Device/FGS">
      <Answers />
    </CollapseSection>
  );
}

const styles = StyleSheet.create({
  lines: { gap: rivuzeSpacing.small, padding: rivuzeSpacing.outsideGutter },
});
