import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { beforeEach, describe, expect, test } from 'vitest';

import type { DeviceInformation } from '#connectivity/accessory';
import * as store from '#core/store';
import { emptyUserProfileData, UserProfileDataContext } from '#platform/persons';
import {
  DeviceCardView,
  type DeviceCardViewProps,
  type DeviceIconProps,
  DeviceStatusIcon,
  DeviceStatusIconView,
  OOBEVideoMetadata,
  RivuzeAccessoryCapabilityRestriction,
  SettingsCardAccessoryStatus,
  SettingsCardBatteryStatus,
  SettingsCardMicStatus,
  WristSelectionSettingsSection,
} from '#ui/devices';
import * as icons from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

beforeEach(() => {
  store.initializeStatumFromManifests({ common: store.commonManifestStore });
  store.dispatch(store.commonInit());
});

const show = (view: ReactElement) => render(view, { wrapper: store.RivuzeStoreProvider }).container;
const colorOf = (text: string) => getComputedStyle(screen.getByText(text)).color;
const drawingsIn = (view: Element) => [...view.querySelectorAll('svg')];
const shapesIn = (view: Element) => drawingsIn(view).map((drawing) => drawing.innerHTML);
const shapesOf = (...pictures: icons.Picture[]) =>
  pictures.flatMap((Picture) => shapesIn(show(<Picture width={16} height={16} />)));

const band: DeviceIconProps = {
  icon: { type: 'svg', icon: icons.IcoRosselBrand },
  status: 'connected',
};

describe('the status icon', () => {
  test.each([
    ['connected', [icons.IcoRosselBrand], [1]],
    ['disconnected', [icons.IcoRosselBrand], [0.4]],
    ['error', [icons.IcoRosselBrand, icons.DeviceIconRedSlash], [0.4, 1]],
  ] as const)('%s', (status, layers, opacities) => {
    const view = show(<DeviceStatusIconView {...band} status={status} />);
    expect(shapesIn(view)).toEqual(shapesOf(...layers));
    expect(drawingsIn(view).map((one) => Number(getComputedStyle(one).opacity || 1))).toEqual(
      opacities,
    );
  });

  test.each([
    ['charging', 15, icons.BattHomeCharging, '15%', 'coreWhite', 'Battery 15%, charging'],
    ['discharging', 10, icons.BattHome10, '10%', 'coreWhite', 'Battery 10%'],
    ['discharging', 20, icons.BattHome20, '20%', 'coreWhite', 'Battery 20%'],
    ['discharging', 20.5, icons.BattHomeDefault, '21%', 'brand700', 'Battery 21%'],
    ['discharging', NaN, icons.BattHomeDefault, '--', 'brand700', 'Battery level unknown'],
  ] as const)('%s at %d', (status, batteryPercentage, picture, text, color, name) => {
    show(<DeviceStatusIconView {...band} battery={{ status, batteryPercentage }} />);
    expect(shapesIn(screen.getByRole('img', { name }))).toEqual(shapesOf(picture));

    show(<Text style={{ color: rivuzeColorsV2[color] }}>Sample</Text>);
    expect(colorOf(text)).toBe(colorOf('Sample'));
  });

  test('a colour that there is no picture in is an error', () => {
    // @ts-expect-error -- As from a caller that isn't held to the type.
    const draw = () => DeviceStatusIcon({ deviceType: 'qzv', deviceIsConnected: true, color: 'x' });
    expect(draw).toThrow('Unknown color for component `DeviceStatusIcon`: x');
  });
});

describe('the card', () => {
  const card: DeviceCardViewProps = {
    name: 'Orvel Solvy',
    statusIcon: { ...band, battery: { status: 'discharging', batteryPercentage: 78 } },
    statusRows: [
      { text: 'Online', color: 'brand600' },
      { text: '', color: 'baseText' },
    ],
    cardSize: 'small',
    showTooltip: true,
  };
  const spoken = 'Orvel Solvy, Online, Battery 78%';

  test('card, shortcut and tooltip each answer their own press', () => {
    const pressed: string[] = [];
    show(
      <DeviceCardView
        {...card}
        onPress={() => pressed.push('card')}
        navRows={[{ icon: icons.IcoInfo, text: 'Alarms', onPress: () => pressed.push('alarms') }]}
        onTooltipDismiss={() => pressed.push('tooltip')}
      />,
    );
    for (const name of ['Alarms', spoken, /Tap the card/]) {
      fireEvent.click(screen.getByRole('button', { name }));
    }
    expect(pressed).toEqual(['alarms', 'card', 'tooltip']);
    expect(screen.queryByText(/Tap the card/)).toBeNull();
  });

  test('without a handler it is no button, and invites no press', () => {
    show(<DeviceCardView {...card} />);
    screen.getByRole('group', { name: spoken });
    expect(screen.queryByRole('button')).toBeNull();
  });
});

describe("the settings card's rows", () => {
  function connect(battery: Partial<DeviceInformation>) {
    store.dispatch(store.commonAccessorySetStatus('Connected'));
    store.dispatch(
      store.commonAccessorySetDeviceInformation({
        name: 'Band',
        serialNumber: '1',
        deviceType: '',
        devicePresence: 'ACTIVE',
        batteryLevel: 50,
        batteryScale: 100,
        batteryStatus: 'DISCHARGING',
        ...battery,
      }),
    );
  }

  test.each([
    [{ batteryLevel: 200, batteryScale: 255 }, '78 %', icons.IcoBattSettings80],
    [{ batteryLevel: 5 }, '5 %', icons.IcoBattSettings5],
    [{ batteryLevel: 75 }, '75 %', icons.IcoBattSettings70],
    [{ batteryLevel: 99 }, '99 %', icons.IcoBattSettings100],
    [{ batteryLevel: 101 }, '101 %', icons.IcoBattSettingsUnknown],
    [{ batteryLevel: 0 }, '-- %', icons.IcoBattSettingsUnknown],
    [{ batteryScale: 0, batteryStatus: 'CHARGING' }, '-- %', icons.IcoBattSettingsCharging],
  ] as const)('a battery of %j reads %s', (battery, text, icon) => {
    connect(battery);
    const row = show(<SettingsCardBatteryStatus />);
    expect(screen.getByTestId('batteryPercentage').textContent).toBe(text);
    expect(shapesIn(row)).toEqual(shapesOf(icon));
  });

  test('nothing old is shown of a band that has gone', () => {
    connect({ batteryStatus: 'CHARGING' });
    store.dispatch(store.commonAccessorySetMicStatus('Off'));
    const rows = show(
      <>
        <SettingsCardAccessoryStatus deviceType="unknown" />
        <SettingsCardBatteryStatus />
        <SettingsCardMicStatus />
      </>,
    );
    expect(rows.textContent).toBe('ConnectedBattery50 %MicrophonesOff');

    act(() => store.dispatch(store.commonAccessorySetStatus('Disconnected')));
    expect(rows.textContent).toBe('DisconnectedBattery-- %Microphones--');
    expect(shapesIn(rows).slice(0, 2)).toEqual(
      shapesOf(icons.IcoRosselDisconnectedCore, icons.IcoBattSettingsUnknown),
    );
  });

  test.each([
    [undefined, ''],
    ['Left', 'WristLeft'],
    ['Right', 'WristRight'],
  ] as const)('the wrist %s', (rosselWrist, text) => {
    const row = show(
      <UserProfileDataContext value={{ ...emptyUserProfileData, userProfile: { rosselWrist } }}>
        <WristSelectionSettingsSection />
      </UserProfileDataContext>,
    );
    expect(row.textContent).toBe(text);
  });
});

test('restricted content comes when the band is known to support it', () => {
  const view = show(
    <>
      <RivuzeAccessoryCapabilityRestriction renderIfDeviceSupports="toneAnalysis">
        Tone
      </RivuzeAccessoryCapabilityRestriction>
      <RivuzeAccessoryCapabilityRestriction
        renderIfDeviceSupports={['phoneCalls', 'mediaControls']}
      >
        Phone
      </RivuzeAccessoryCapabilityRestriction>
    </>,
  );
  const learn = (capabilities: Partial<store.AccessoryCapabilities>) =>
    act(() => store.dispatch(store.commonAccessorySetCapabilities(capabilities)));
  expect(view.textContent).toBe('');

  learn({ mediaControls: 'SUPPORTED' });
  expect(view.textContent).toBe('Phone');
  learn({ toneAnalysis: 'SUPPORTED', mediaControls: 'UNKNOWN' });
  expect(view.textContent).toBe('Tone');
});

test('each of the six hosted videos has an id of its own in the build', () => {
  const keys = [OOBEVideoMetadata.rossel, OOBEVideoMetadata.qzv, OOBEVideoMetadata.orvel_device_3]
    .flatMap((videos) => Object.values(videos))
    .map(({ key }) => key);
  expect(new Set(keys.filter((key) => key !== 'local')).size).toBe(6);
});
