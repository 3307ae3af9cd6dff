import { use, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { RivuzeListItem, RivuzeListItemToggle, RowList } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { BleBroadcastSettingContext } from '../setting/BleBroadcastSettingContext';
import { getString, type StringKey } from '../strings';
import { BroadcastPicture } from './BroadcastPicture';
import { useBroadcastAvailability, type Availability } from './useBroadcastAvailability';

const OBSTACLES: Partial<Record<Availability, StringKey>> = {
  notOffered: 'ble_unavailable_not_offered',
  notConnected: 'ble_unavailable_not_connected',
  oldFirmware: 'ble_unavailable_firmware',
};

/**
 * Shows the broadcast's switch, with the children below it when the broadcast is known to be
 * available.
 */
export function BroadcastPageFrame({ children }: PropsWithChildren) {
  const { isBroadcastingBle, isProcessing, updateIsBroadcastingBle } = use(
    BleBroadcastSettingContext,
  );
  const availability = useBroadcastAvailability();
  const obstacle = OBSTACLES[availability];
  const state = isBroadcastingBle ? 'ble_settings_switch_on' : 'ble_settings_switch_off';

  return (
    <RivuzeNavigationScrollingChildPage title={getString('ble_settings_page_title')}>
      <View style={styles.introduction}>
        <BroadcastPicture />
        <RivuzeText style={styles.text}>{getString('ble_settings_introduction')}</RivuzeText>
      </View>
      <RowList>
        {availability === 'noBand' ? (
          <RivuzeListItem
            name={getString('ble_no_band')}
            description={getString('ble_no_band_description')}
            onPress={() => navigate('SettingsPage', {})}
          />
        ) : (
          <RivuzeListItemToggle
            name={getString('ble_settings_switch')}
            description={availability === 'checking' ? undefined : getString(obstacle ?? state)}
            value={isBroadcastingBle}
            beforeValueChange={() => updateIsBroadcastingBle(isBroadcastingBle)}
            loading={isProcessing || availability === 'checking'}
            disabled={obstacle !== undefined}
            allowForceUpdates
            isFlexibleHeight
          />
        )}
        <RivuzeListItem
          name={getString('ble_settings_learn_more')}
          onPress={() => navigate('BleBroadcastSettingLearnMorePage')}
        />
      </RowList>
      {availability === 'available' && children}
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  introduction: {
    alignItems: 'center',
    padding: rivuzeSpacing.medium,
    paddingBottom: rivuzeSpacing.base,
  },
  text: { color: rivuzeColorsV2.secondaryText, textAlign: 'center' },
});
