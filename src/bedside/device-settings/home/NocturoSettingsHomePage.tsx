import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { settingsMetrics, TAG } from '#bedside/device';
import { startWifiChange } from '#bedside/set-up';
import { bedsideLocalization } from '#bedside/strings';
import { createLogger } from '#platform/utilities';
import { DeviceReviewWidget } from '#settings/devices';
import { LocalSlot } from '#settings/framework';
import { SettingSection } from '#ui/lists';
import { rivuzeSpacing } from '#ui/tokens';

import { NocturoDeregisterButton } from '../removal/NocturoDeregisterButton';
import { SettingsFailureSheet } from '../values/SettingsFailureSheet';
import { LightTiles } from './LightTiles';
import type { BedsideDevice } from './loadDevice';
import { NocturoChangeWifiBottomSheet } from './NocturoChangeWifiBottomSheet';
import { NocturoDeviceDetailsCard } from './NocturoDeviceDetailsCard';
import { SettingTiles } from './SettingTiles';
import { SideOfBedSheet } from './SideOfBedSheet';

const log = createLogger(TAG);

interface NocturoSettingsHomePageProps {
  device: BedsideDevice;
  /** Whether the device's settings are still being loaded. */
  isLoading: boolean;
}

/** The page with all settings of a device. */
export function NocturoSettingsHomePage({ device, isLoading }: NocturoSettingsHomePageProps) {
  const { namespace, identifier, details } = device;
  const [openSheet, setOpenSheet] = useState<'sideOfBed' | 'wifi'>();
  const closeSheet = () => setOpenSheet(undefined);

  useEffect(() => {
    log.info('Rendering settings page');
    settingsMetrics.recordCounter('NocturoSettings', 'Count', 1);
  }, []);

  function changeWifi() {
    closeSheet();
    startWifiChange({ namespace, identifier });
  }

  return (
    <>
      <NocturoDeviceDetailsCard namespace={namespace} identifier={identifier} />
      <SettingSection title={bedsideLocalization.getString('settings_device_page_section_title')}>
        <LightTiles device={device} isLoading={isLoading} />
        <SettingTiles
          device={device}
          isLoading={isLoading}
          onPressSideOfBed={() => setOpenSheet('sideOfBed')}
          onPressWifi={() => setOpenSheet('wifi')}
        />
        <LocalSlot
          pageId="NocturoDeviceDetails"
          slotName="DeviceReview"
          widgetList={[
            DeviceReviewWidget.createPayload({
              key: 'review',
              deviceId: { namespace, identifier },
            }),
          ]}
        />
      </SettingSection>
      <View style={styles.removal}>
        <NocturoDeregisterButton device={{ namespace, identifier }} />
      </View>

      <NocturoChangeWifiBottomSheet
        isVisible={openSheet === 'wifi'}
        onPressClose={closeSheet}
        onPressNextButton={changeWifi}
      />
      {details && (
        <>
          <SideOfBedSheet
            isVisible={openSheet === 'sideOfBed'}
            deviceAccountId={details.deviceAccountId}
            onClose={closeSheet}
          />
          <SettingsFailureSheet deviceAccountId={details.deviceAccountId} />
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  removal: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    padding: rivuzeSpacing.outsideGutter,
    paddingTop: rivuzeSpacing.large,
  },
});
