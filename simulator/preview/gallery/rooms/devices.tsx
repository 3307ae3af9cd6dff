/*
 * Shows device cards, status icons, pictures and the settings card of a band. The cards and icons
 * get their whole state as props, built from a few constants and the helper shown. The settings
 * card works differently: connect and disconnect dispatch to the app's store, and the rows inside
 * take no battery or connection values from this page. Its buttons therefore change the rows
 * through the store and not through local state. Pressing a card only raises a toast.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { OrvelBandDeviceType } from '#connectivity/accessory';
import { SettingsCardLastSyncStatus } from '#connectivity/sync';
import * as store from '#core/store';
import { emptyUserProfileData, UserProfileDataContext } from '#platform/persons';
import { mediaAddresses } from '#simulator/cloud';
import {
  type BatteryBadge,
  DeviceCardView,
  type DeviceIconProps,
  DeviceImage,
  DeviceStatusIcon,
  DeviceStatusIconView,
  RivuzeAccessoryCapabilityRestriction,
  ScaleImageToFillHorizontally,
  ScaleSvgToFillVertically,
  SettingsCardAccessoryStatus,
  SettingsCardBatteryStatus,
  SettingsCardMicStatus,
  WristSelectionSettingsSection,
} from '#ui/devices';
import * as icons from '#ui/icons';
import { RivuzeCard } from '#ui/layout';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { toastApi } from '#ui/toasts';
import { cornerRadius, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { Example, Row, Section } from '../parts';

/**
 * Icons shows all of these in this order, and Cards picks the second, 15 percent, by its index.
 * Keep a low battery in that place when adding entries.
 */
const BADGES: BatteryBadge[] = [
  { status: 'discharging', batteryPercentage: 100 },
  { status: 'discharging', batteryPercentage: 15 },
  { status: 'discharging', batteryPercentage: 5 },
  { status: 'charging', batteryPercentage: 64 },
  { status: 'syncing' },
  { status: 'pending' },
];

/**
 * Starts from the empty profile data and replaces userProfile alone, so the context value has its
 * other fields. The wrist section of the settings card gets it through the context.
 */
const profile = { ...emptyUserProfileData, userProfile: { rosselWrist: 'Left' as const } };

/**
 * Returns a handler, so it can be given straight to onPress and nothing is shown during render.
 * The text doubles as the toast's ID, so two presses on the same item use the same ID.
 */
const say = (text: string) => () =>
  toastApi.showToast({ toastID: text, toastCategory: 'gallery', toastType: 'default', text });

/**
 * Leaves the battery out. Callers that want a badge spread the result and add one.
 */
function shown(icon: icons.Picture, status: DeviceIconProps['status']): DeviceIconProps {
  return { icon: { type: 'svg', icon }, status };
}

/**
 * The four cards differ in what they leave out as well as in status: the first two can be pressed,
 * the last two have no press handler, and only the second has a row of its own to press. The long
 * name tries the layout of a small card.
 */
function Cards() {
  return (
    <Section title="DeviceCardView">
      <DeviceCardView
        cardSize="small"
        name="Orvel Band"
        statusIcon={shown(icons.RosselSettings, 'connected')}
        statusRows={[
          { text: 'Connected', color: 'brand600' },
          { text: '78% battery', color: 'baseText' },
        ]}
        onPress={say("The band's settings")}
      />
      <DeviceCardView
        cardSize="small"
        name="Orvel Solvy"
        statusIcon={shown(icons.BedsideDeviceSettings, 'disconnected')}
        statusRows={[{ text: 'Offline', color: 'core700' }]}
        navRows={[{ icon: icons.IcoNotificationsSettings, text: 'Alarms', onPress: say('Alarms') }]}
        onPress={say("The device's settings")}
        showTooltip
      />
      <DeviceCardView
        cardSize="small"
        name="Maya's other band, the one for the weekend"
        statusIcon={{ ...shown(icons.IcoQzvBrand, 'connected'), battery: BADGES[1] }}
        statusRows={[{ text: 'Connected', color: 'brand600' }]}
      />
      <DeviceCardView
        cardSize="large"
        name="Orvel Vistel"
        statusIcon={shown(icons.QzvSettings, 'error')}
        statusRows={[
          { text: 'Unknown error', color: 'error' },
          { text: 'Battery unavailable', color: 'core700' },
        ]}
      />
    </Section>
  );
}

function Icons() {
  // Six connected icons, one for each badge, then one disconnected and one in error without a
  // badge: eight in all. The list never changes order, so its index can serve as the key.
  const states = [
    ...BADGES.map((battery) => ({ ...shown(icons.IcoRosselBrand, 'connected'), battery })),
    shown(icons.IcoQzvBrand, 'disconnected'),
    shown(icons.IcoBedsideDevice, 'error'),
  ];
  // Makes four icons for a colour, each device first connected and then not. flatMap puts them in
  // one flat list of siblings, so the key needs both the device and the state, as in "rossel
  // true". The two colours go in separate rows, where equal keys do not clash.
  const bands = (color: 'brand' | 'white') =>
    (['rossel', 'qzv'] as const).flatMap((deviceType) =>
      [true, false].map((deviceIsConnected) => (
        <DeviceStatusIcon
          key={`${deviceType} ${deviceIsConnected}`}
          {...{ deviceType, deviceIsConnected, color }}
        />
      )),
    );

  return (
    <Section title="Icons and pictures">
      <Example label="DeviceStatusIconView">
        <Row>
          {states.map((state, index) => (
            <View key={index} style={styles.iconBox}>
              <DeviceStatusIconView {...state} />
            </View>
          ))}
        </Row>
      </Example>
      <Example label="DeviceStatusIcon">
        <Row>{bands('brand')}</Row>
        <View style={styles.dark}>
          <Row>{bands('white')}</Row>
        </View>
      </Example>
      <Example label="DeviceImage">
        <Row>
          <DeviceImage deviceType="rossel" />
          <DeviceImage deviceType="qzv" />
        </Row>
      </Example>
      <Example label="Scaled to the width, and to the height">
        <ScaleImageToFillHorizontally source={mediaAddresses.picture('hills', 3)} aspectRatio={3} />
        <View style={styles.strip}>
          <ScaleSvgToFillVertically source={icons.SleepPicture} aspectRatio={4 / 3} />
        </View>
      </Example>
    </Section>
  );
}

/**
 * Puts a whole connected band in the store, so it also brings the card back after a disconnect.
 * The microphone follows the battery: connect(42, 'CHARGING') sets it to Off, and connect(8,
 * 'DISCHARGING') sets it to On.
 */
function connect(batteryLevel: number, batteryStatus: 'CHARGING' | 'DISCHARGING') {
  store.dispatch(store.commonAccessorySetStatus('Connected'));
  store.dispatch(store.commonAccessorySetMicStatus(batteryStatus === 'CHARGING' ? 'Off' : 'On'));
  // The microphone row sits inside a restriction that asks for this very capability.
  store.dispatch(store.commonAccessorySetCapabilities({ toneAnalysis: 'SUPPORTED' }));
  // The scale is 100, so the level passed in reads as a percentage.
  store.dispatch(
    store.commonAccessorySetDeviceInformation({
      name: 'Orvel Band',
      serialNumber: 'GALLERY',
      deviceType: OrvelBandDeviceType,
      devicePresence: 'ACTIVE',
      batteryScale: 100,
      batteryLevel,
      batteryStatus,
    }),
  );
}

/**
 * Dispatches the status alone; the battery, microphone and capabilities are not touched here.
 */
const disconnect = () => store.dispatch(store.commonAccessorySetStatus('Disconnected'));

function SettingsCard() {
  // Runs after the first render and not during it, since it dispatches to a store that other
  // components read. connect returns nothing, so React sees no cleanup.
  useEffect(() => connect(78, 'DISCHARGING'), []);

  return (
    <Section title="The band's settings card">
      <RivuzeCard style={styles.rows}>
        <SettingsCardAccessoryStatus deviceType="rossel" />
        <SettingsCardBatteryStatus />
        <SettingsCardLastSyncStatus />
        <RivuzeAccessoryCapabilityRestriction renderIfDeviceSupports="toneAnalysis">
          <SettingsCardMicStatus />
        </RivuzeAccessoryCapabilityRestriction>
        <UserProfileDataContext value={profile}>
          <WristSelectionSettingsSection />
        </UserProfileDataContext>
      </RivuzeCard>
      <Row>
        <RivuzeSecondaryButton
          size="small"
          title="Run low"
          onPress={() => connect(8, 'DISCHARGING')}
        />
        <RivuzeSecondaryButton
          size="small"
          title="Charge"
          onPress={() => connect(42, 'CHARGING')}
        />
        <RivuzeSecondaryButton size="small" title="Disconnect" onPress={disconnect} />
      </Row>
    </Section>
  );
}

export default function Devices() {
  return (
    <>
      <Cards />
      <SettingsCard />
      <Icons />
    </>
  );
}

/**
 * The dark box is there for the white icons, which need a dark ground to be seen.
 */
const styles = StyleSheet.create({
  iconBox: { height: 57, paddingLeft: rivuzeSpacing.medium },
  dark: {
    padding: rivuzeSpacing.small,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreDark,
  },
  strip: { height: rivuzeSpacing.huge },
  rows: { gap: rivuzeSpacing.base },
});
