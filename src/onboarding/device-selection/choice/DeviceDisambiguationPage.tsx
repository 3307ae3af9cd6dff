import { StyleSheet, View } from 'react-native';

import { getTwoWordDeviceNameSubstitution, OrvelDevice3 } from '#connectivity/devices';
import { OOBEPageContainer } from '#onboarding/frame';
import { hasSetupWorkflow, WorkflowName, type OobeTransitions } from '#onboarding/progress';
import { BedsideDeviceSettings, QzvSettings, RosselSettings } from '#ui/icons';
import { rivuzeSpacing } from '#ui/tokens';

import { AddOrChangeDeviceBottomSheet } from '../replacing/AddOrChangeDeviceBottomSheet';
import { getString } from '../strings';
import { useWayOut } from '../useWayOut';
import { DeviceRow } from './DeviceRow';
import { useDeviceChoice } from './useDeviceChoice';

const BANDS = [
  { name: 'rossel', icon: RosselSettings },
  { name: 'qzv', icon: QzvSettings },
] as const;

const BEDSIDE_DEVICE = { name: OrvelDevice3, icon: BedsideDeviceSettings } as const;

export function DeviceDisambiguationPage({ transitions }: { transitions: OobeTransitions }) {
  const { choose, sheet } = useDeviceChoice(transitions);
  const devices = hasSetupWorkflow(WorkflowName.bedside) ? [...BANDS, BEDSIDE_DEVICE] : BANDS;

  return (
    <OOBEPageContainer
      title={getString('oobe_device_selection_title')}
      description={getString('oobe_device_selection_description')}
      {...useWayOut()}
    >
      <View style={styles.devices}>
        {devices.map(({ name, icon }) => (
          <DeviceRow
            key={name}
            name={name}
            displayName={getTwoWordDeviceNameSubstitution(name).two_word_device_name}
            description={getString(`oobe_device_selection_${name}`)}
            icon={icon}
            onPress={choose}
          />
        ))}
      </View>
      {sheet && <AddOrChangeDeviceBottomSheet {...sheet} />}
    </OOBEPageContainer>
  );
}

const styles = StyleSheet.create({
  devices: { gap: rivuzeSpacing.base, marginTop: rivuzeSpacing.small },
});
