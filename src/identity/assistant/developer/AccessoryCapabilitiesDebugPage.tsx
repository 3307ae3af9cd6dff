import { StyleSheet, View } from 'react-native';

import { commonAccessorySetCapabilities, dispatch, useStoreSelector } from '#core/store';
import { RivuzeToggleSwitch } from '#ui/buttons';
import { RivuzeText } from '#ui/text';

import { DebugPage } from './DebugPage';

function setSupport(name: string, isSupported: boolean) {
  dispatch(commonAccessorySetCapabilities({ [name]: isSupported ? 'SUPPORTED' : 'UNSUPPORTED' }));
}

export default function AccessoryCapabilitiesDebugPage() {
  const capabilities = useStoreSelector((state) => state.common?.accessory.capabilities);

  return (
    <DebugPage title="Toggle Accessory Capabilities">
      <RivuzeText>
        The switches below will toggle these keys in Statum under
        state.common.accessory.capabilities
      </RivuzeText>
      {Object.entries(capabilities ?? {}).map(([name, support]) => (
        <View key={name} style={styles.row}>
          <RivuzeText>{name}</RivuzeText>
          <RivuzeToggleSwitch
            allowForceUpdates
            value={support === 'SUPPORTED'}
            onValueChange={(isOn) => setSupport(name, isOn)}
            accessibilityLabel={`Switch for ${name}`}
          />
        </View>
      ))}
    </DebugPage>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
