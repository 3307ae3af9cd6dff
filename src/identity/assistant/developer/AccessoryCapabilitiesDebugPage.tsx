/*
 * Lists the accessory capabilities of the store with a switch for each. A switch dispatches the
 * new value, and the page draws again from the store, so it keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native';

import { commonAccessorySetCapabilities, dispatch, useStoreSelector } from '#core/store';
import { RivuzeToggleSwitch } from '#ui/buttons';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

function setSupport(name: string, isSupported: boolean) {
  // The computed key names the one capability to change, as in { x: 'UNSUPPORTED' } when the
  // switch of x goes off.
  dispatch(commonAccessorySetCapabilities({ [name]: isSupported ? 'SUPPORTED' : 'UNSUPPORTED' }));
}

export default function AccessoryCapabilitiesDebugPage() {
  // Undefined while `common` isn't there, and then the page has no rows. A value other than
  // 'SUPPORTED' shows as off.
  const capabilities = useStoreSelector((state) => state.common?.accessory.capabilities);

  return (
    <RivuzeDeveloperPage title="Toggle Accessory Capabilities">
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
    </RivuzeDeveloperPage>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
